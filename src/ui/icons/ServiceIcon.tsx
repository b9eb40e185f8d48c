import { createIcon } from "./createIcon";

export const ServiceIcon = createIcon(
  <path d="M3.5 17.5h17M5 17.5a7 7 0 0 1 14 0M12 10.5V8.5M10.25 8.5h3.5M7.75 15.25a4.3 4.3 0 0 1 2.75-2.5M3.5 20.25h17" />,
);
