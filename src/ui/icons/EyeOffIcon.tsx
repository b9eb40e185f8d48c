import { drawIcon } from "./drawIcon";

export const EyeOffIcon = drawIcon(
  <path d="M9.5 6.1A9.6 9.6 0 0 1 12 5.75c4 0 7.5 2.25 9.5 6.25a12.5 12.5 0 0 1-2.9 3.7M6.5 7.6A12.3 12.3 0 0 0 2.5 12c2 4 5.5 6.25 9.5 6.25 1.7 0 3.3-.4 4.7-1.15M9.9 9.9a3 3 0 0 0 4.2 4.2M4 4l16 16" />,
);
