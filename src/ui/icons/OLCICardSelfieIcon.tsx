import { createIcon } from "./createIcon";

export const OLCICardSelfieIcon = createIcon(
  <>
    <path d="M3.5 8V5A1.5 1.5 0 0 1 5 3.5h3M16 3.5h3A1.5 1.5 0 0 1 20.5 5v3M20.5 16v3a1.5 1.5 0 0 1-1.5 1.5h-3M8 20.5H5A1.5 1.5 0 0 1 3.5 19v-3 M7.5 17c.5-2.3 2.2-3.5 4.5-3.5s4 1.2 4.5 3.5" />
    <circle cx="12" cy="10" r="2.5" />
  </>,
);
