import { createIcon } from "./createIcon";

export const HomeIcon = createIcon(
  <path d="M4 10.75 12 4l8 6.75V19a1.5 1.5 0 0 1-1.5 1.5h-13A1.5 1.5 0 0 1 4 19z M9.5 20.5V14h5v6.5" />,
);
