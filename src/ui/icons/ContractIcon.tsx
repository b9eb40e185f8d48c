import { createIcon } from "./createIcon";

export const ContractIcon = createIcon(
  <path d="M12.5 20.5H6A1.5 1.5 0 0 1 4.5 19V5A1.5 1.5 0 0 1 6 3.5h9A1.5 1.5 0 0 1 16.5 5v4M7.75 7.5h5.5M7.75 10.75h5.5M7.75 14h2.5M12.75 17.75l6.4-6.4a1.3 1.3 0 0 1 1.85 1.85l-6.4 6.4-2.6.75z" />,
);
