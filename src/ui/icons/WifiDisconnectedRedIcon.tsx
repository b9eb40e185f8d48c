import { createConnectionIcon } from "./createConnectionIcon";

export const WifiDisconnectedRedIcon = createConnectionIcon("red", <path d="M21.5 10.5l11 11M32.5 10.5l-11 11" />);
