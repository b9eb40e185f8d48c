import { createIcon } from "./createIcon";

export const BusIcon = createIcon(
  <>
    <rect x="4" y="4" width="16" height="14" rx="2" />
    <path d="M4 12.5h16M12 4v8.5M7.5 15.25h.01M16.5 15.25h.01M6.5 18v2.25M17.5 18v2.25" />
  </>,
);
