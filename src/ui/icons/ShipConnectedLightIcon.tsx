import { createConnectionIcon } from "./createConnectionIcon";

export const ShipConnectedLightIcon = createConnectionIcon(
  "light",
  <path d="M18 17.5h18l-2.5 6.5h-13zM21.5 17.5v-5h11v5M25 12.5V7.5h4v5" />,
);
