import { createIcon } from "./createIcon";

export const MoneyIcon = createIcon(
  <>
    <rect x="2.75" y="6" width="18.5" height="12" rx="1.5" />
    <circle cx="12" cy="12" r="2.5" />
    <path d="M6 12h.01M18 12h.01" />
  </>,
);
