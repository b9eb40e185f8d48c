import { createIcon } from "./createIcon";

export const SpaIconQMR = createIcon(
  <path d="M12 20.5v-7M12 13.5c0-4.4 2.8-7.6 7.75-8.5.4 5.4-2.5 8.5-7.75 8.5zM12 16.5c-3.9 0-6.7-2-7.5-6.25 4.7-.1 7.5 2.1 7.5 6.25zM7 20.5h10" />,
);
