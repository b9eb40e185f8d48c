import { drawIcon } from "./drawIcon";

export const DownloadIcon = drawIcon(<path d="M12 4v11M7 10.5l5 5 5-5M4.5 19.75h15" />);
