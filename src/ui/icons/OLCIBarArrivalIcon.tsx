import { createIcon } from "./createIcon";

export const OLCIBarArrivalIcon = createIcon(
  <path d="M3 12.5h18l-1.75 4M3 12.5l1.5 4M5.5 12.5V9.5h10.75l2.25 3M8.25 9.5V6.5h5.25l1.5 3M10.25 6.5V4h2.5v2.5 M3 19c1.5-1.3 3-1.3 4.5 0s3 1.3 4.5 0 3-1.3 4.5 0 3 1.3 4.5 0" />,
);
