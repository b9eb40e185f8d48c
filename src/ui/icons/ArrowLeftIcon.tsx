import { drawIcon } from "./drawIcon";

export const ArrowLeftIcon = drawIcon(<path d="M19.5 12h-15M10.5 6l-6 6 6 6" />);
