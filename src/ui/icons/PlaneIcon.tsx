import { createIcon } from "./createIcon";

export const PlaneIcon = createIcon(
  <path d="M10 13.9 3.5 15.75v-1.9L10 9.75V5.25a2 2 0 0 1 4 0v4.5l6.5 4.1v1.9L14 13.9v3.85l2.25 1.7V21L12 19.9 7.75 21v-1.55l2.25-1.7z" />,
);
