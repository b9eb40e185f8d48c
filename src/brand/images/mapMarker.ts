export { default as mapMarker } from "./mapMarker.svg?no-inline";
