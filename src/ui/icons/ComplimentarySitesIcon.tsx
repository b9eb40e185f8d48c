import { createIcon } from "./createIcon";

export const ComplimentarySitesIcon = createIcon(
  <>
    <rect x="3" y="4.5" width="18" height="15" rx="2" />
    <path d="M3 8.75h18M5.75 6.65h.01M8.25 6.65h.01M12 17c-2.3-1.7-3.5-2.9-3.5-4.2a1.8 1.8 0 0 1 3.5-.7 1.8 1.8 0 0 1 3.5.7c0 1.3-1.2 2.5-3.5 4.2z" />
  </>,
);
