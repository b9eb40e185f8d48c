import { createIcon } from "./createIcon";

export const ToursIcon = createIcon(
  <>
    <circle cx="12" cy="12" r="9" />
    <path d="M15.75 8.25l-2 5.5-5.5 2 2-5.5z" />
  </>,
);
