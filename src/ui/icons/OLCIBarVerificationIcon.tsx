import { createIcon } from "./createIcon";

export const OLCIBarVerificationIcon = createIcon(
  <path d="M12 3.25 19 6v5.5c0 4.3-2.7 7.5-7 9.25-4.3-1.75-7-4.95-7-9.25V6zM8.5 11.9l2.5 2.5 4.5-4.9" />,
);
