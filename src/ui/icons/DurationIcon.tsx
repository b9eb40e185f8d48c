import { createIcon } from "./createIcon";

export const DurationIcon = createIcon(
  <>
    <circle cx="12" cy="12" r="9" />
    <path d="M12 7v5.25l3.25 2" />
  </>,
);
