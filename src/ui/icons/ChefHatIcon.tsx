import { createIcon } from "./createIcon";

export const ChefHatIcon = createIcon(
  <path d="M7.5 14.75v5.75h9v-5.75M7.5 17.5h9M7.5 14.75a4 4 0 1 1 .6-7.95 4.25 4.25 0 0 1 7.8 0 4 4 0 1 1 .6 7.95M12 12v2.75" />,
);
