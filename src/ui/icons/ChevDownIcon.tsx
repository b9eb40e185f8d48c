import { drawIcon } from "./drawIcon";

export const ChevDownIcon = drawIcon(<path d="m6 9.5 6 6 6-6" />);
