import { createIcon } from "./createIcon";

export const ShipIcon = createIcon(
  <path d="M3 14h18l-1.9 4.3a1.5 1.5 0 0 1-1.4.9H6.7a2 2 0 0 1-1.75-1zM5.25 14v-3.25h11.5L19 14M8 10.75V7.5h6l1.75 3.25M10 7.5V4.75h2.5V7.5" />,
);
