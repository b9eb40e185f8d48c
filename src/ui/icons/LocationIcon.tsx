import { createIcon } from "./createIcon";

export const LocationIcon = createIcon(
  <>
    <path d="M12 21c4.5-4.4 6.75-8 6.75-11a6.75 6.75 0 0 0-13.5 0c0 3 2.25 6.6 6.75 11z" />
    <circle cx="12" cy="10" r="2.5" />
  </>,
);
