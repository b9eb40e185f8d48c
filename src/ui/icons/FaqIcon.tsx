import { createIcon } from "./createIcon";

export const FaqIcon = createIcon(
  <>
    <circle cx="12" cy="12" r="9" />
    <path d="M9.3 9.4a2.75 2.75 0 1 1 4.3 2.25c-1 .7-1.6 1.2-1.6 2.35M12 16.75h.01" />
  </>,
);
