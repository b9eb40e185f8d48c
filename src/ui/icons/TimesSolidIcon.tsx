import { createIcon } from "./createIcon";

export const TimesSolidIcon = createIcon(
  <path
    fill="currentColor"
    stroke="none"
    fillRule="evenodd"
    d="M5.75 4.35 12 10.6l6.25-6.25 1.4 1.4L13.4 12l6.25 6.25-1.4 1.4L12 13.4l-6.25 6.25-1.4-1.4L10.6 12 4.35 5.75z"
  />,
);
