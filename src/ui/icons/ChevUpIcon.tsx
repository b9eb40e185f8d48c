import { drawIcon } from "./drawIcon";

export const ChevUpIcon = drawIcon(<path d="m6 14.5 6-6 6 6" />);
