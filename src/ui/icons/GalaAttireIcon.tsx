import { createIcon } from "./createIcon";

export const GalaAttireIcon = createIcon(
  <>
    <path d="M12 12 5.25 8.25v7.5zM12 12l6.75-3.75v7.5z" />
    <rect x="10.25" y="10.25" width="3.5" height="3.5" rx="1" fill="currentColor" />
  </>,
);
