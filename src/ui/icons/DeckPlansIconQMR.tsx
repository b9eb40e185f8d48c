import { createIcon } from "./createIcon";

export const DeckPlansIconQMR = createIcon(
  <path d="M2.5 15h19l-1.9 4.25H5.5zM4.5 15l1-2.75h11.75L19 15M7 12.25v-2.5h8.25l1 2.5M9 9.75V7.5h4l.75 2.25M11 7.5v-4M9.5 4.75h3" />,
);
