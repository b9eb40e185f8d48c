import { createIcon } from "./createIcon";

export const InternetIcon = createIcon(
  <path d="M2.75 9.25a13.2 13.2 0 0 1 18.5 0M5.9 12.6a8.7 8.7 0 0 1 12.2 0M9 15.9a4.3 4.3 0 0 1 6 0M12 19.25h.01" />,
);
