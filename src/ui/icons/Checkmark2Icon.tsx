import { drawIcon } from "./drawIcon";

export const Checkmark2Icon = drawIcon(
  <>
    <circle cx="12" cy="12" r="9" />
    <path d="M7.75 12.4l2.9 2.9 5.6-6.1" />
  </>,
);
