import { createIcon } from "./createIcon";

export const UserIcon = createIcon(
  <>
    <circle cx="12" cy="8" r="3.75" />
    <path d="M4.75 20c.5-3.9 3.5-6.25 7.25-6.25s6.75 2.35 7.25 6.25" />
  </>,
);
