import { createIcon } from "./createIcon";

export const ThermometerIcon = createIcon(
  <path d="M14.25 13.75V5.25a2.25 2.25 0 0 0-4.5 0v8.5a4 4 0 1 0 4.5 0zM12 17V8.5" />,
);
