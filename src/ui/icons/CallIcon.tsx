import { createIcon } from "./createIcon";

export const CallIcon = createIcon(
  <path d="M8.5 4H5.2C4.5 4 4 4.6 4 5.300c.3 7.900 6.500 14.200 14.600 14.700.8 0 1.400-.5 1.400-1.200v-3.300l-4.300-1.600-1.700 2.100c-2.600-1.200-4.700-3.300-5.900-5.900l2.100-1.800z" />,
);
