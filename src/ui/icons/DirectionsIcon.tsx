import { createIcon } from "./createIcon";

export const DirectionsIcon = createIcon(
  <path d="M12 3v18M8.5 21h7M12 5h6l2.5 2.25L18 9.5h-6M12 11H6l-2.5 2.25L6 15.5h6" />,
);
