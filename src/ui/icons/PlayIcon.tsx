import { drawIcon } from "./drawIcon";

export const PlayIcon = drawIcon(<path d="M7.5 4.5v15l12-7.5z" />);
