import { createIcon } from "./createIcon";

export const VaccineIcon = createIcon(
  <path d="M18 3l3 3M19.5 4.5 16 8M13.5 5.5l5 5M15 7l2 2-8.25 8.25H6.75v-2zM6.75 17.25 3 21M11.75 10.25l2 2M9.25 12.75l2 2" />,
);
