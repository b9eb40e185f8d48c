import { createIcon } from "./createIcon";

export const ItineraryIconQMR = createIcon(
  <>
    <circle cx="6" cy="6" r="2.25" />
    <circle cx="18" cy="18" r="2.25" />
    <path d="M8.25 6H15a3 3 0 0 1 0 6H9a3 3 0 0 0 0 6h6.75" />
  </>,
);
