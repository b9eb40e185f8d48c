export { default as cardBackImage } from "./cardBack.svg?no-inline";
export { default as cardFrontImage } from "./cardFront.svg?no-inline";
