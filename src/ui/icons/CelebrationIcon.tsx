import { createIcon } from "./createIcon";

export const CelebrationIcon = createIcon(
  <path d="M8 9.25 3.75 20.25l11-4.25M8 9.25l6.75 6.75M14 4.25c.9 1.4.7 2.9-.5 4.25M19.75 10c-1.4-.9-2.9-.7-4.25.5M17.5 3.75v.01M20.25 6.75v.01M16.25 7.75l1-1M9 4.75v.01M19.75 14.5v.01" />,
);
