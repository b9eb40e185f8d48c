import { createIcon } from "./createIcon";

export const ArrowUpIcon = createIcon(<path d="M12 19.5v-15M6 10.5l6-6 6 6" />);
