import { createIcon } from "./createIcon";

export const CopyIcon = createIcon(<path d="M9 9h11v11H9zM15 9V4H4v11h5" />);
