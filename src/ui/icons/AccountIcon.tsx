import { createIcon } from "./createIcon";

export const AccountIcon = createIcon(
  <path d="M5.5 3.5h13v17l-2.2-1.5-2.15 1.5L12 19l-2.15 1.5L7.7 19l-2.2 1.5zM8.75 8h6.5M8.75 11.5h6.5M8.75 15h3.5" />,
);
