import { createIcon } from "./createIcon";

export const PressReaderIcon = createIcon(
  <>
    <rect x="5" y="2.75" width="14" height="18.5" rx="2" />
    <path d="M8 6.5h8M8 9.5h3.5v3.5H8zM14 9.75h2M14 12.75h2M8 16h8" />
  </>,
);
