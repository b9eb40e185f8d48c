import { createIcon } from "./createIcon";

export const ExpandedIcon = createIcon(<path d="M7.5 9.5 12 5l4.5 4.5M7.5 14.5 12 19l4.5-4.5" />);
