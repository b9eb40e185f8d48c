export { default as bpOverlayed } from "./boardingPassTile.svg?no-inline";
export { default as ticketBackground } from "./ticketBackground.svg?no-inline";
export { default as ticketTile } from "./ticketTile.svg?no-inline";
