import { createIcon } from "./createIcon";

export const PersonIcon = createIcon(
  <>
    <circle cx="12" cy="7.75" r="4" />
    <path d="M5.5 20.5a1.25 1.25 0 0 1-1.25-1.4c.5-3 3.6-4.6 7.75-4.6s7.25 1.6 7.75 4.6a1.25 1.25 0 0 1-1.25 1.4z" />
  </>,
);
