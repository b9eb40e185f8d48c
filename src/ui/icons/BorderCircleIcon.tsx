import { drawIcon } from "./drawIcon";

export const BorderCircleIcon = drawIcon(<circle cx="12" cy="12" r="9" />);
