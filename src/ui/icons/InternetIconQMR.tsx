import { createIcon } from "./createIcon";

export const InternetIconQMR = createIcon(
  <>
    <circle cx="12" cy="9.5" r="1.25" fill="currentColor" />
    <path d="M12 10.5V20.5M8.5 20.5h7M8.6 13a4.9 4.9 0 0 1 0-7M15.4 6a4.9 4.9 0 0 1 0 7M5.75 15.75a8.8 8.8 0 0 1 0-12.5M18.25 3.25a8.8 8.8 0 0 1 0 12.5" />
  </>,
);
