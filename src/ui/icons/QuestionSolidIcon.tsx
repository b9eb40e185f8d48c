import { createIcon } from "./createIcon";

export const QuestionSolidIcon = createIcon(
  <path
    fill="currentColor"
    stroke="none"
    fillRule="evenodd"
    d="M12 2.5a9.5 9.5 0 1 0 0 19 9.5 9.5 0 0 0 0-19zM11 13.9c0-1.7 1-2.4 1.8-3 .7-.5 1.1-.8 1.1-1.45a1.85 1.85 0 0 0-3.7 0H8.2a3.85 3.85 0 0 1 7.7 0c0 1.7-1.1 2.5-1.95 3.1-.7.5-.95.7-.95 1.35zM12 15.4a1.25 1.25 0 1 1 0 2.5 1.25 1.25 0 0 1 0-2.5z"
  />,
);
