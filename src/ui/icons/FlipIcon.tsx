import { createIcon } from "./createIcon";

export const FlipIcon = createIcon(
  <path d="M4 10a8.25 8.25 0 0 1 14.5-3.25L20 8.5M20 4.25V8.5h-4.25M20 14a8.25 8.25 0 0 1-14.5 3.25L4 15.5M4 19.75V15.5h4.25" />,
);
