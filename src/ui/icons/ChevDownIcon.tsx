import { createIcon } from "./createIcon";

export const ChevDownIcon = createIcon(<path d="m6 9.5 6 6 6-6" />);
