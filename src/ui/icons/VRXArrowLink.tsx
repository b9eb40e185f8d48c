import { createIcon } from "./createIcon";

export const VRXArrowLink = createIcon(<path d="M9 5.5l6.5 6.5L9 18.5" />);
