import { drawIcon } from "./drawIcon";

export const EyeIcon = drawIcon(
  <>
    <path d="M2.5 12C4.5 8 8 5.75 12 5.75S19.5 8 21.5 12c-2 4-5.5 6.25-9.5 6.25S4.5 16 2.5 12z" />
    <circle cx="12" cy="12" r="3" />
  </>,
);
