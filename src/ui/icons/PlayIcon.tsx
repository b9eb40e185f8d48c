import { createIcon } from "./createIcon";

export const PlayIcon = createIcon(<path d="M7.5 4.5v15l12-7.5z" />);
