import { drawIcon } from "./drawIcon";

export const CheckmarkIcon = drawIcon(<path d="M4.5 12.75l5 5 10-11" />);
