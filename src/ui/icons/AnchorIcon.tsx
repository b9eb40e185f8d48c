import { createIcon } from "./createIcon";

export const AnchorIcon = createIcon(
  <>
    <path d="M12 7.5V21M8 11h8M5 14.25c.6 3.9 3.3 6.5 7 6.75 3.7-.25 6.4-2.85 7-6.75M3.25 16l1.75-1.75L7 15.5M20.75 16 19 14.25 17 15.5" />
    <circle cx="12" cy="5.25" r="2.25" />
  </>,
);
