import { createConnectionIcon } from "./createConnectionIcon";

export const InternetConnectedRedIcon = createConnectionIcon(
  "red",
  <path d="M27 7.5a8.5 8.5 0 1 0 0 17 8.5 8.5 0 0 0 0-17zM18.5 16h17M27 7.5c-4.5 5-4.5 12 0 17M27 7.5c4.5 5 4.5 12 0 17" />,
);
