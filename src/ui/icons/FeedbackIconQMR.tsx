import { createIcon } from "./createIcon";

export const FeedbackIconQMR = createIcon(
  <path d="M12.5 4.25h-7A1.5 1.5 0 0 0 4 5.75v9a1.5 1.5 0 0 0 1.5 1.5h2v3.5l4.5-3.5h6.5a1.5 1.5 0 0 0 1.5-1.5V12M10 12.5l.6-2.6 7.2-7.2a1.4 1.4 0 0 1 2 2l-7.2 7.2z" />,
);
