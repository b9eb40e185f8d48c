import { createIcon } from "./createIcon";

export const HappeningOnBoardIcon = createIcon(
  <>
    <rect x="3.5" y="5" width="17" height="15.5" rx="2" />
    <path d="M3.5 9.75h17M8 3v4M16 3v4 M12 12l.9 1.85 2 .3-1.45 1.4.35 2L12 16.6l-1.8.95.35-2-1.45-1.4 2-.3z" />
  </>,
);
