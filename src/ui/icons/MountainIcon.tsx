import { createIcon } from "./createIcon";

export const MountainIcon = createIcon(
  <path d="M2.75 19.5 9.75 6l7 13.5zM14.25 14.6l2.25-3.6 4.75 8.5h-4.5M7.6 10.2l2.15 1.6 2.15-1.6" />,
);
