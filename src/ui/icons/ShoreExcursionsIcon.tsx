import { createIcon } from "./createIcon";

export const ShoreExcursionsIcon = createIcon(
  <>
    <path d="M3 19.5 9.25 8l4.25 7.5M11.25 11.6 14 7.25l7 12.25H3" />
    <circle cx="18" cy="5.25" r="1.75" />
  </>,
);
