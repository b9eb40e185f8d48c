import { drawConnectionIcon } from "./drawConnectionIcon";

export const WifiDisconnectedLightIcon = drawConnectionIcon("light", <path d="M21.5 10.5l11 11M32.5 10.5l-11 11" />);
