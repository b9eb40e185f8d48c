import { createIcon } from "./createIcon";

export const PencilIcon = createIcon(
  <path d="M4.25 19.75l1-4.25L16.5 4.25a2 2 0 0 1 2.85 0l.4.4a2 2 0 0 1 0 2.85L8.5 18.75zM14.25 6.5l3.25 3.25" />,
);
