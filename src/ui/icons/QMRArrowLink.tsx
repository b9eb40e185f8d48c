import { drawIcon } from "./drawIcon";

export const QMRArrowLink = drawIcon(<path d="M4 12h16M15 7l5 5-5 5" />);
