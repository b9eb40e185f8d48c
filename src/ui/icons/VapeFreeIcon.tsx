import { createIcon } from "./createIcon";

export const VapeFreeIcon = createIcon(
  <>
    <circle cx="12" cy="12" r="9" />
    <path d="M5.65 5.65l12.7 12.7M6.25 14.25h5M15 14.25h2.75M16.5 11.25c0-2-2.75-1.5-2.75-3.75" />
  </>,
);
