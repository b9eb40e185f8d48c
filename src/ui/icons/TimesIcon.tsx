import { drawIcon } from "./drawIcon";

export const TimesIcon = drawIcon(<path d="M5 5l14 14M19 5 5 19" />);
