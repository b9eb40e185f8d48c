import { drawIcon } from "./drawIcon";

export const BackIcon = drawIcon(<path d="M14.5 5.5 8 12l6.5 6.5" />);
