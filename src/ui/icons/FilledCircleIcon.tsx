import { createIcon } from "./createIcon";

export const FilledCircleIcon = createIcon(
  <path fill="currentColor" stroke="none" fillRule="evenodd" d="M12 2.5a9.5 9.5 0 1 0 0 19 9.5 9.5 0 0 0 0-19z" />,
);
