import { createIcon } from "./createIcon";

export const ItineraryStarIcon = createIcon(
  <>
    <rect x="3.5" y="5" width="17" height="15.5" rx="2" />
    <path d="M3.5 9.75h17M8 3v4M16 3v4 M8.25 15l2.5 2.5 5-5.25" />
  </>,
);
