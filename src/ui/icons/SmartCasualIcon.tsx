import { createIcon } from "./createIcon";

export const SmartCasualIcon = createIcon(
  <path d="M8.75 3.5 4 5.75l-1 5.5 3 .5v8.75h12v-8.75l3-.5-1-5.5-4.75-2.25M8.75 3.5a3.25 3.25 0 0 0 6.5 0M8.75 3.5 12 8.5l3.25-5M12 8.5v5" />,
);
