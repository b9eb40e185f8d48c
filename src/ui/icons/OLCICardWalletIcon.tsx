import { createIcon } from "./createIcon";

export const OLCICardWalletIcon = createIcon(
  <>
    <rect x="3" y="5.5" width="18" height="13" rx="2" />
    <path d="M3 9.75h18M6.5 15h3.5" />
  </>,
);
