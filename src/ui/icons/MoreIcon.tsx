import { createIcon } from "./createIcon";

export const MoreIcon = createIcon(
  <g fill="currentColor">
    <circle cx="5.5" cy="12" r="1" />
    <circle cx="12" cy="12" r="1" />
    <circle cx="18.5" cy="12" r="1" />
  </g>,
);
