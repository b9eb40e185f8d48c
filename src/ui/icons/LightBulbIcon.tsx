import { createIcon } from "./createIcon";

export const LightBulbIcon = createIcon(
  <path d="M9 17c0-1.7-.7-2.5-1.6-3.6a6 6 0 1 1 9.2 0C15.7 14.5 15 15.3 15 17zM9.5 20h5M12 17v-4.5" />,
);
