import { createIcon } from "./createIcon";

export const WarningIcon = createIcon(
  <path d="M10.7 4.5 2.9 18a1.5 1.5 0 0 0 1.3 2.25h15.6a1.5 1.5 0 0 0 1.3-2.25L13.3 4.5a1.5 1.5 0 0 0-2.6 0zM12 9.5v4.5M12 17h.01" />,
);
