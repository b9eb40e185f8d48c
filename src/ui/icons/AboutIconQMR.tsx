import { createIcon } from "./createIcon";

export const AboutIconQMR = createIcon(
  <>
    <circle cx="12" cy="12" r="9" />
    <path d="M10.25 11.25H12v5M9.9 16.25h4.2M12 7.9h.01" />
  </>,
);
