import { createIcon } from "./createIcon";

export const BackIcon = createIcon(<path d="M14.5 5.5 8 12l6.5 6.5" />);
