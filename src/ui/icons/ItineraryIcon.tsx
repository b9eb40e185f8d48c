import { createIcon } from "./createIcon";

export const ItineraryIcon = createIcon(
  <>
    <rect x="3.5" y="5" width="17" height="15.5" rx="2" />
    <path d="M3.5 9.75h17M8 3v4M16 3v4 M7.5 13h.01M12 13h.01M16.5 13h.01M7.5 16.75h.01M12 16.75h.01" />
  </>,
);
