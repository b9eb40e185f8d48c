import { createIcon } from "./createIcon";

export const CloseIcon = createIcon(<path d="M6.5 6.5l11 11M17.5 6.5l-11 11" />);
