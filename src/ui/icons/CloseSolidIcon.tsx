import { createIcon } from "./createIcon";

export const CloseSolidIcon = createIcon(
  <path
    fill="currentColor"
    stroke="none"
    fillRule="evenodd"
    d="M12 2.5a9.5 9.5 0 1 0 0 19 9.5 9.5 0 0 0 0-19zM8.7 7.3 12 10.6l3.3-3.3 1.4 1.4-3.3 3.3 3.3 3.3-1.4 1.4-3.3-3.3-3.3 3.3-1.4-1.4 3.3-3.3-3.3-3.3z"
  />,
);
