import { createIcon } from "./createIcon";

export const MapIcon = createIcon(
  <path d="M9 4.25 3.5 6.5v13.25L9 17.5l6 2.25 5.5-2.25V4.25L15 6.5zM9 4.25V17.5M15 6.5v13.25" />,
);
