import { createIcon } from "./createIcon";

export const QMRArrowLink = createIcon(<path d="M4 12h16M15 7l5 5-5 5" />);
