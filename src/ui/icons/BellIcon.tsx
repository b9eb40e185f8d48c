import { createIcon } from "./createIcon";

export const BellIcon = createIcon(
  <path d="M6 16.5V11a6 6 0 0 1 12 0v5.5l1.75 1.75H4.25zM10 18.25a2 2 0 0 0 4 0M12 3v2" />,
);
