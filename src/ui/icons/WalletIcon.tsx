import { createIcon } from "./createIcon";

export const WalletIcon = createIcon(
  <path d="M18.5 8V6A1.5 1.5 0 0 0 17 4.5H5.5a2 2 0 0 0 0 4H19a1.5 1.5 0 0 1 1.5 1.5v8a1.5 1.5 0 0 1-1.5 1.5H5.5a2 2 0 0 1-2-2v-11M20.5 12H17a2 2 0 0 0 0 4h3.5" />,
);
