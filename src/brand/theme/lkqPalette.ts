import { linearGradient } from "./colors";

export const neutral5 = "#F4F4F5";
export const deepBlue = "#112251";
export const neutral10 = "#E8E9EB";
export const oceanBlue = "#224191";
export const neutral15 = "#DDDDE0";
export const shoreBlue = "#C1DCEA";
export const neutral20 = "#D1D2D6";
export const darkLime = "#49B28C";
export const neutral30 = "#BABCC2";
export const lightLime = "#88D3BA";
export const neutral40 = "#A3A5AD";
export const shell = "#D8666F";
export const neutral50 = "#8C8F99";
export const coral = "#E5928D";
export const neutral60 = "#74767E";
export const shoreBlueHover = "#E6F1F7";
export const neutral70 = "#5B5D64";
export const deepBlueHover = "#27396E";
export const neutral80 = "#434449";
export const whiteHover = "#E7E9EE";
export const neutral90 = "#2A2B2F";
export const oceanBlueHover = "#1B3474";
export const neutral100 = "#121214";

export const blueGradient = () => createGradient(deepBlue, oceanBlue);
export const limeGradient = () => createGradient(darkLime, lightLime);
export const coralGradient = () => createGradient(shell, coral);

const createGradient = (from: string, to: string) => linearGradient([`${from} 0%`, `${to} 100%`], "to bottom", from);
