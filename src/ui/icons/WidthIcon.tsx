import { createIcon } from "./createIcon";

export const WidthIcon = createIcon(
  <path d="M12 10.5v6M5.5 12 12 10.25 18.5 12c-.1 2-.6 3.5-1.5 4.75M5.5 12c.1 2 .6 3.5 1.5 4.75M8 11.3V7h8v4.3M10.5 7V4.5h3V7M3 20.5h18M4.75 19 3 20.5 4.75 22M19.25 19 21 20.5 19.25 22" />,
);
