import { createIcon } from "./createIcon";

export const CheckListIcon = createIcon(
  <path d="M11.5 6.5H20M11.5 12H20M11.5 17.5H20M3.75 6.5l1.25 1.25L7.5 5M3.75 12 5 13.25 7.5 10.5M3.75 17.5 5 18.75 7.5 16" />,
);
