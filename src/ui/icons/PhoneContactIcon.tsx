import { createIcon } from "./createIcon";

export const PhoneContactIcon = createIcon(
  <>
    <rect x="3" y="4.5" width="18" height="15" rx="2" />
    <circle cx="8.75" cy="10" r="2" />
    <path d="M5.75 16c.3-1.6 1.4-2.5 3-2.5s2.7.9 3 2.5M15 9.5h3M15 12.5h3" />
  </>,
);
