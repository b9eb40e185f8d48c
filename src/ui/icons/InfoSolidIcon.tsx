import { createIcon } from "./createIcon";

export const InfoSolidIcon = createIcon(
  <path
    fill="currentColor"
    stroke="none"
    fillRule="evenodd"
    d="M12 2.5a9.5 9.5 0 1 0 0 19 9.5 9.5 0 0 0 0-19zM12 6.5a1.25 1.25 0 1 0 0 2.5 1.25 1.25 0 0 0 0-2.5zM11 10.75h2v6.5h-2z"
  />,
);
