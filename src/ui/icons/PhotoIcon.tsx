import { createIcon } from "./createIcon";

export const PhotoIcon = createIcon(
  <>
    <rect x="3" y="4.5" width="18" height="15" rx="2" />
    <circle cx="8.25" cy="9.5" r="1.5" />
    <path d="M3.5 17.25l4.75-4.25 3 2.75 4.25-4.5 5 5" />
  </>,
);
