import { createIcon } from "./createIcon";

export const HeartCheckIcon = createIcon(
  <path d="M12 20C6.3 15.8 3.25 12.4 3.25 8.9A4.6 4.6 0 0 1 7.9 4.25c1.7 0 3.2.9 4.1 2.4.9-1.5 2.4-2.4 4.1-2.4a4.6 4.6 0 0 1 4.65 4.65c0 3.5-3.05 6.9-8.75 11.1z M8.75 11.25l2.5 2.5 4.25-4.5" />,
);
