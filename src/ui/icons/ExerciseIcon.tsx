import { createIcon } from "./createIcon";

export const ExerciseIcon = createIcon(
  <path d="M8.5 12h7M6 7.5h1a1.5 1.5 0 0 1 1.5 1.5v6A1.5 1.5 0 0 1 7 16.5H6A1.5 1.5 0 0 1 4.5 15V9A1.5 1.5 0 0 1 6 7.5zM17 7.5h1A1.5 1.5 0 0 1 19.5 9v6a1.5 1.5 0 0 1-1.5 1.5h-1a1.5 1.5 0 0 1-1.5-1.5V9A1.5 1.5 0 0 1 17 7.5zM2.5 10.5v3M21.5 10.5v3" />,
);
