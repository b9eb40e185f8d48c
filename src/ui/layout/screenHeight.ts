import { safeAreaInsets } from "../media/safeAreaInsets";

const { top, bottom } = safeAreaInsets;

/**
 * The height of the screen between its safe areas, less the bars given. For web views that count their own bars into
 * "vh", the dynamic height stands behind it.
 */
export const screenHeight = (...bars: string[]) =>
  ["100vh", "100dvh"].map((screen) => `calc(${[screen, top, ...bars, bottom].join(" - ")})`);
