import { createIcon } from "./createIcon";

export const DiningIconQMR = createIcon(
  <>
    <circle cx="12" cy="12" r="4.75" />
    <circle cx="12" cy="12" r="2.25" />
    <path d="M3.5 4v3.25a1.5 1.5 0 0 0 3 0V4M5 4v16M20 20V4c-1.3 1-2 3-2 5.5 0 1.4.5 2.25 2 2.25" />
  </>,
);
