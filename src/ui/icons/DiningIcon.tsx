import { createIcon } from "./createIcon";

export const DiningIcon = createIcon(
  <path d="M6 3.5v4.25a2.5 2.5 0 0 0 5 0V3.5M8.5 3.5v17 M17 20.5v-17c-2 1.2-3.25 4-3.25 7.5 0 1.3.8 2.25 2 2.25H17" />,
);
