import { createIcon } from "./createIcon";

export const ChevUpIcon = createIcon(<path d="m6 14.5 6-6 6 6" />);
