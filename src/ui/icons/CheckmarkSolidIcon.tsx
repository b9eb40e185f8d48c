import { createIcon } from "./createIcon";

export const CheckmarkSolidIcon = createIcon(
  <path
    fill="currentColor"
    stroke="none"
    fillRule="evenodd"
    d="M12 2.5a9.5 9.5 0 1 0 0 19 9.5 9.5 0 0 0 0-19zM7 12.3l1.4-1.4 2.2 2.2 4.9-5.3 1.5 1.35-6.35 6.9z"
  />,
);
