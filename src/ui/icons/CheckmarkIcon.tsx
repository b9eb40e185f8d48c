import { createIcon } from "./createIcon";

export const CheckmarkIcon = createIcon(<path d="M4.5 12.75l5 5 10-11" />);
