import { createIcon } from "./createIcon";

export const ShipFrontIcon = createIcon(
  <path d="M12 10v10M4.5 12.25 12 10l7.5 2.25c0 2.7-.7 5-1.9 6.75M4.5 12.25c0 2.7.7 5 1.9 6.75M7 11.4V6.5h10v4.9M10 6.5V3.5h4v3" />,
);
