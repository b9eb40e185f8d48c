import { createIcon } from "./createIcon";

export const PdfIcon = createIcon(
  <path d="M14 3.5H7A1.5 1.5 0 0 0 5.5 5v14A1.5 1.5 0 0 0 7 20.5h10a1.5 1.5 0 0 0 1.5-1.5V8zM13.75 3.75V8.25h4.5M12 11v6M9.25 14.5 12 17.25l2.75-2.75" />,
);
