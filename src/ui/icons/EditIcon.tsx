import { createIcon } from "./createIcon";

export const EditIcon = createIcon(
  <path d="M12 4.5H5.5A1.5 1.5 0 0 0 4 6v12.5A1.5 1.5 0 0 0 5.5 20H18a1.5 1.5 0 0 0 1.5-1.5V12M9 15l.75-3.25 8.1-8.1a1.75 1.75 0 0 1 2.5 2.5l-8.1 8.1z" />,
);
