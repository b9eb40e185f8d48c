import { createIcon } from "./createIcon";

export const DeckIcon = createIcon(<path d="M12 4 21 8.5 12 13 3 8.5zM3 12l9 4.5 9-4.5M3 15.5 12 20l9-4.5" />);
