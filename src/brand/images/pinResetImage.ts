export { default as pinResetImage } from "./pinReset.svg?no-inline";
