import { createIcon } from "./createIcon";

export const PlusIcon = createIcon(<path d="M12 5v14M5 12h14" />);
