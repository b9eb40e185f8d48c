import { createIcon } from "./createIcon";

export const AnchorIconLKQ = createIcon(
  <>
    <circle cx="12" cy="5.25" r="2" />
    <path d="M12 7.25V21M8.25 10.75h7.5M4.5 13c0 4.6 3.2 8 7.5 8s7.5-3.4 7.5-8M4.5 13l-1.75 2M4.5 13l2 1.75M19.5 13l1.75 2M19.5 13l-2 1.75" />
  </>,
);
