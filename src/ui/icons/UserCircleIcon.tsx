import { createIcon } from "./createIcon";

export const UserCircleIcon = createIcon(
  <>
    <circle cx="12" cy="12" r="9" />
    <circle cx="12" cy="10" r="2.75" />
    <path d="M6.25 18.8c.8-2.5 3-3.8 5.75-3.8s4.95 1.3 5.75 3.8" />
  </>,
);
