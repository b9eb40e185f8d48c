import { createIcon } from "./createIcon";

export const CartIcon = createIcon(
  <>
    <circle cx="9" cy="19.25" r="1.25" />
    <circle cx="17" cy="19.25" r="1.25" />
    <path d="M2.75 4H5l2.25 11.5h10.5l2-8.5H5.6" />
  </>,
);
