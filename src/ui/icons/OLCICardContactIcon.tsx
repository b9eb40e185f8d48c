import { createIcon } from "./createIcon";

export const OLCICardContactIcon = createIcon(
  <path d="M6.25 3.75h2.5l1.5 4-1.9 1.4a12 12 0 0 0 6.5 6.5l1.4-1.9 4 1.5v2.5a2 2 0 0 1-2.15 2A15.9 15.9 0 0 1 4.25 5.9a2 2 0 0 1 2-2.15z" />,
);
