import { createIcon } from "./createIcon";

export const SelfieIcon = createIcon(
  <>
    <path d="M4.5 7.5h3L9 5h6l1.5 2.5h3A1.5 1.5 0 0 1 21 9v9a1.5 1.5 0 0 1-1.5 1.5h-15A1.5 1.5 0 0 1 3 18V9a1.5 1.5 0 0 1 1.5-1.5z M8.25 17c.5-1.7 1.9-2.5 3.75-2.5s3.25.8 3.75 2.5" />
    <circle cx="12" cy="12" r="2" />
  </>,
);
