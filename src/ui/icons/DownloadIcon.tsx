import { createIcon } from "./createIcon";

export const DownloadIcon = createIcon(<path d="M12 4v11M7 10.5l5 5 5-5M4.5 19.75h15" />);
