import { createIcon } from "./createIcon";

export const OLCICardFinishedIcon = createIcon(
  <>
    <path d="M8.5 5H6.5A1.5 1.5 0 0 0 5 6.5V19a1.5 1.5 0 0 0 1.5 1.5h11A1.5 1.5 0 0 0 19 19V6.5A1.5 1.5 0 0 0 17.5 5h-2M8.5 13.25l2.5 2.5 4.5-4.9" />
    <rect x="8.5" y="3" width="7" height="4" rx="1.25" />
  </>,
);
