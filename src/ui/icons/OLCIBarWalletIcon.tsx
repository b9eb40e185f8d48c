import { createIcon } from "./createIcon";

export const OLCIBarWalletIcon = createIcon(
  <>
    <path d="M6 8.5V5a1.5 1.5 0 0 1 1.5-1.5h9A1.5 1.5 0 0 1 18 5v3.5M9 6.5h6 M20.5 12.5H17a2 2 0 0 0 0 4h3.5" />
    <rect x="3.5" y="8.5" width="17" height="12" rx="2" />
  </>,
);
