import { createIcon } from "./createIcon";

export const BorderCircleIcon = createIcon(<circle cx="12" cy="12" r="9" />);
