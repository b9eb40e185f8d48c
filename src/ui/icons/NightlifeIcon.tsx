import { createIcon } from "./createIcon";

export const NightlifeIcon = createIcon(
  <path d="M4 5h13l-6.5 7.75zM10.5 12.75V20M7 20h7M6.25 7.75h8.5M15.4 7a3 3 0 1 1 1 4" />,
);
