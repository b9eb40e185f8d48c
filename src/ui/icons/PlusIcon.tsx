import { drawIcon } from "./drawIcon";

export const PlusIcon = drawIcon(<path d="M12 5v14M5 12h14" />);
