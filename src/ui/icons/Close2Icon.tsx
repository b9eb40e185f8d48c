import { createIcon } from "./createIcon";

export const Close2Icon = createIcon(
  <>
    <circle cx="12" cy="12" r="9" />
    <path d="M8.75 8.75l6.5 6.5M15.25 8.75l-6.5 6.5" />
  </>,
);
