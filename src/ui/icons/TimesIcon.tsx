import { createIcon } from "./createIcon";

export const TimesIcon = createIcon(<path d="M5 5l14 14M19 5 5 19" />);
