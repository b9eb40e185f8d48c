export { default as appleDownload } from "./appleDownload.svg?no-inline";
export { default as googleDownload } from "./googleDownload.svg?no-inline";
