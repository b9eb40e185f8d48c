import { createIcon } from "./createIcon";

export const GlobeIcon = createIcon(
  <>
    <circle cx="12" cy="12" r="9" />
    <ellipse cx="12" cy="12" rx="4" ry="9" />
    <path d="M3.4 9.25h17.2M3.4 14.75h17.2" />
  </>,
);
