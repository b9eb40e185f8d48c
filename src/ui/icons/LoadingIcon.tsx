import { createIcon } from "./createIcon";

export const LoadingIcon = createIcon(<path d="M12 3a9 9 0 1 0 9 9" />);
