import { createIcon } from "./createIcon";

export const AboutIcon = createIcon(
  <>
    <circle cx="12" cy="12" r="9" />
    <path d="M12 11.25v5M12 7.9h.01" />
  </>,
);
