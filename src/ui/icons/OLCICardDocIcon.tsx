import { createIcon } from "./createIcon";

export const OLCICardDocIcon = createIcon(
  <>
    <rect x="5" y="3" width="14" height="18" rx="2" />
    <circle cx="12" cy="10" r="3.25" />
    <path d="M8.75 10h6.5M12 6.75c1.3 2.1 1.3 4.4 0 6.5-1.3-2.1-1.3-4.4 0-6.5zM9 17h6" />
  </>,
);
