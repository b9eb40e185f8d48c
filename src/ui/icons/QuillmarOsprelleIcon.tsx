import { createIcon } from "./createIcon";

export const QuillmarOsprelleIcon = createIcon(
  <path d="M5 3.5h14v17H5zM8 8.75c1.6-1.7 3.2-1.4 4 .6.8-2 2.4-2.3 4-.6M8 13h8M8 16.5h5" />,
);
