import { createIcon } from "./createIcon";

export const TotalGuestsIcon = createIcon(
  <>
    <circle cx="9" cy="8.25" r="3.25" />
    <path d="M2.75 19.25c.4-3.5 2.9-5.5 6.25-5.5s5.85 2 6.25 5.5M15.5 5.2a3.25 3.25 0 0 1 0 6.1M17.25 14c2.3.6 3.8 2.5 4 5.25" />
  </>,
);
