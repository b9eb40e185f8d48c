import { createIcon } from "./createIcon";

export const FeedbackIcon = createIcon(
  <path d="M5.5 4.25h13A1.5 1.5 0 0 1 20 5.75v9a1.5 1.5 0 0 1-1.5 1.5H12l-4.5 3.5v-3.5h-2a1.5 1.5 0 0 1-1.5-1.5v-9a1.5 1.5 0 0 1 1.5-1.5zM12 7l1 2.15 2.3.3-1.7 1.6.45 2.3L12 12.25l-2.05 1.1.45-2.3-1.7-1.6 2.3-.3z" />,
);
