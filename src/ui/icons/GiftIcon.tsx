import { createIcon } from "./createIcon";

export const GiftIcon = createIcon(
  <>
    <rect x="3.5" y="8" width="17" height="4" rx="1" />
    <path d="M5 12v7a1.5 1.5 0 0 0 1.5 1.5h11A1.5 1.5 0 0 0 19 19v-7M12 8v12.5M12 8C9 8 7.25 6.9 7.25 5.25 7.25 4.2 8 3.5 9 3.5c1.7 0 2.7 1.8 3 4.5.3-2.7 1.3-4.5 3-4.5 1 0 1.75.7 1.75 1.75C16.75 6.9 15 8 12 8z" />
  </>,
);
