import { createIcon } from "./createIcon";

export const PauseIcon = createIcon(<path d="M8.5 5v14M15.5 5v14" />);
