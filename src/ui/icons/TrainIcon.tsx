import { createIcon } from "./createIcon";

export const TrainIcon = createIcon(
  <>
    <rect x="5" y="3.5" width="14" height="13.5" rx="3" />
    <path d="M5 11h14M12 3.5V11M8.5 14h.01M15.5 14h.01M8.5 17 6 20.5M15.5 17l2.5 3.5M7.25 18.75h9.5" />
  </>,
);
