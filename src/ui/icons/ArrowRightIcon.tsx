import { createIcon } from "./createIcon";

export const ArrowRightIcon = createIcon(<path d="M4.5 12h15M13.5 6l6 6-6 6" />);
