import { createIcon } from "./createIcon";

export const ComplimentarySitesIconQMR = createIcon(
  <>
    <rect x="3" y="4.5" width="18" height="15" rx="2" />
    <path d="M3 8.75h18M5.75 6.65h.01M8.25 6.65h.01M10 11.5l5.5 2-2.3.95-.95 2.3z" />
  </>,
);
