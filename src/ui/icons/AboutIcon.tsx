import { drawIcon } from "./drawIcon";

export const AboutIcon = drawIcon(
  <>
    <circle cx="12" cy="12" r="9" />
    <path d="M12 11.25v5M12 7.9h.01" />
  </>,
);
