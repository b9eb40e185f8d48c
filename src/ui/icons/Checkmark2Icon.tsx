import { createIcon } from "./createIcon";

export const Checkmark2Icon = createIcon(
  <>
    <circle cx="12" cy="12" r="9" />
    <path d="M7.75 12.4l2.9 2.9 5.6-6.1" />
  </>,
);
