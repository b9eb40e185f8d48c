export { PlaneIcon as OLCICardFlightIcon } from "./PlaneIcon";
