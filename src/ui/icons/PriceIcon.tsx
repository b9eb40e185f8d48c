import { createIcon } from "./createIcon";

export const PriceIcon = createIcon(
  <path d="M3.75 11.25v-6a1.5 1.5 0 0 1 1.5-1.5h6l8.8 8.8a1.5 1.5 0 0 1 0 2.1l-5.4 5.4a1.5 1.5 0 0 1-2.1 0zM8 8h.01" />,
);
