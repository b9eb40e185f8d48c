import { createIcon } from "./createIcon";

export const LuggageIcon = createIcon(
  <>
    <rect x="5.5" y="7.5" width="13" height="12" rx="2" />
    <path d="M9 7.5V3.5h6v4M9.25 11v5M14.75 11v5M8.5 19.5V21M15.5 19.5V21" />
  </>,
);
