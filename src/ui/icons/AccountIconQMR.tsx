import { createIcon } from "./createIcon";

export const AccountIconQMR = createIcon(
  <path d="M6.75 3.5h7l4.5 4.5v11a1.5 1.5 0 0 1-1.5 1.5h-10a1.5 1.5 0 0 1-1.5-1.5V5a1.5 1.5 0 0 1 1.5-1.5zM13.5 3.75V8.25h4.5 M8.25 8h2.5M8.25 10.5h7.5M8.25 12.75h7.5M8.25 15h7.5M8.25 17.25h7.5" />,
);
