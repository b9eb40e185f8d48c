import { createIcon } from "./createIcon";

export const ListIcon = createIcon(
  <path d="M8.5 6.5H20M8.5 12H20M8.5 17.5H20M4.25 6.5h.01M4.25 12h.01M4.25 17.5h.01" />,
);
