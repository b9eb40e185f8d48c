import { createIcon } from "./createIcon";

export const BookIcon = createIcon(
  <path d="M12 6.5C10 5 7 4.5 3.25 4.75v13.5C7 18 10 18.5 12 20c2-1.5 5-2 8.75-1.75V4.75C17 4.5 14 5 12 6.5zM12 6.5V20" />,
);
