import { createIcon } from "./createIcon";

export const WiFiShipOfflineIcon = createIcon(
  <path d="M3.5 16h17l-2 4h-13zM6.5 16v-3.25h9.25L17.75 16M9.5 12.75v-3h4l1.25 3 M9.75 3l4.5 4.5M14.25 3l-4.5 4.5" />,
);
