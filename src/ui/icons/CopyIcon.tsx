import { drawIcon } from "./drawIcon";

export const CopyIcon = drawIcon(<path d="M9 9h11v11H9zM15 9V4H4v11h5" />);
