import { drawConnectionIcon } from "./drawConnectionIcon";

export const WifiDisconnectedDarkIcon = drawConnectionIcon("dark", <path d="M21.5 10.5l11 11M32.5 10.5l-11 11" />);
