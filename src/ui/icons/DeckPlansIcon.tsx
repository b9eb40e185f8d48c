import { createIcon } from "./createIcon";

export const DeckPlansIcon = createIcon(
  <path d="M2.75 15.5h18.5L19 19.25H6zM5 15.5v-2.75h13.5V15.5M6.5 12.75V10h10.5v2.75M8.25 10V7.25h7V10M10 7.25V4.5h3.5v2.75" />,
);
