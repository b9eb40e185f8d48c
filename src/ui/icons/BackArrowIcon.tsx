import { createIcon } from "./createIcon";

export const BackArrowIcon = createIcon(<path d="M20 12H4.5M11 5.5 4.5 12l6.5 6.5" />);
