import { createIcon } from "./createIcon";

export const NewsIcon = createIcon(
  <path d="M17 8.5h2A1.5 1.5 0 0 1 20.5 10v8a2 2 0 0 1-2 2M17 18V5.5A1.5 1.5 0 0 0 15.5 4H5a1.5 1.5 0 0 0-1.5 1.5V18a2 2 0 0 0 2 2h13A2 2 0 0 1 17 18zM6.75 7.5h7v3.5h-7zM6.75 14h7M6.75 16.75h4.5" />,
);
