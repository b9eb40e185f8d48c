import { createIcon } from "./createIcon";

export const LodgeIcon = createIcon(
  <path d="M2.75 19.5 12 4.5l9.25 15zM9.25 19.5c0-2.6.9-4.75 2.75-6 1.85 1.25 2.75 3.4 2.75 6" />,
);
