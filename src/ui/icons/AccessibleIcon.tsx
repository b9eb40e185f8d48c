import { createIcon } from "./createIcon";

export const AccessibleIcon = createIcon(
  <>
    <circle cx="10" cy="4.5" r="1.5" />
    <path d="M10 8v6h5.500l2.500 5 1.500-.75M10 10.500h5M8 11.500a5 5 0 1 0 6.500 6.500" />
  </>,
);
