import { createIcon } from "./createIcon";

export const AddContactIcon = createIcon(
  <>
    <circle cx="9.75" cy="8" r="3.5" />
    <path d="M3 19.5c.45-3.7 3.2-5.9 6.75-5.9s6.3 2.2 6.75 5.9M18.5 7v6M15.5 10h6" />
  </>,
);
