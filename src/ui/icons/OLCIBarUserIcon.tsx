import { createIcon } from "./createIcon";

export const OLCIBarUserIcon = createIcon(
  <>
    <circle cx="10" cy="8" r="3.75" />
    <path d="M3.25 19.75c.4-3.7 3.1-6 6.75-6 1.1 0 2.1.2 3 .6M14.5 18l2.25 2.25 4-4.5" />
  </>,
);
