import { createIcon } from "./createIcon";

export const ArrowLeftIcon = createIcon(<path d="M19.5 12h-15M10.5 6l-6 6 6 6" />);
