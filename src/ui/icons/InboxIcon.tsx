import { createIcon } from "./createIcon";

export const InboxIcon = createIcon(
  <>
    <rect x="3" y="5" width="18" height="14" rx="2" />
    <path d="M3.75 6.75 12 13l8.25-6.25" />
  </>,
);
