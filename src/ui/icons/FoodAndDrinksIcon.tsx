import { createIcon } from "./createIcon";

export const FoodAndDrinksIcon = createIcon(
  <path d="M4.75 3.5v3.75a2.25 2.25 0 0 0 4.5 0V3.5M7 3.5v17M13.5 4h6.5l-.35 4.25a2.9 2.9 0 0 1-5.8 0zM16.75 11v9.5M14.25 20.5h5M13.7 7h6.1" />,
);
