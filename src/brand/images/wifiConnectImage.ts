export { default as wifiConnectImage } from "./wifiConnect.svg?no-inline";
