import { createIcon } from "./createIcon";

export const LengthIcon = createIcon(
  <path d="M3 13.5h18L19 17H6zM6 13.5v-3h10.5l1.5 3M3 20.5h18M4.75 19 3 20.5 4.75 22M19.25 19 21 20.5 19.25 22M9.5 10.5V7.5H13v3" />,
);
