export { default as landTourImage } from "./landTour.svg?no-inline";
export { default as portDayImage } from "./portDay.svg?no-inline";
export { default as seaDayImage } from "./seaDay.svg?no-inline";
