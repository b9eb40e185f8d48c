export { default as KEYCARD_IMAGE } from "./keycard.svg?no-inline";
