import { createIcon } from "./createIcon";

export const WiFiShipIcon = createIcon(
  <path d="M3.5 16h17l-2 4h-13zM6.5 16v-3.25h9.25L17.75 16M9.5 12.75v-3h4l1.25 3 M9.25 5.75a3.9 3.9 0 0 1 5.5 0M6.75 3.25a7.4 7.4 0 0 1 10.5 0" />,
);
