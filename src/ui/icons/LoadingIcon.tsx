import { drawIcon } from "./drawIcon";

export const LoadingIcon = drawIcon(<path d="M12 3a9 9 0 1 0 9 9" />);
