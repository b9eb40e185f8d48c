import { BREAKPOINTS, devices } from "#brand/theme/breakpoints";

export const DEVICES = {
  MOBILE_S: "MOBILE_S",
  MOBILE_M: "MOBILE_M",
  MOBILE_L: "MOBILE_L",
  TABLET: "TABLET",
  LAPTOP: "LAPTOP",
  LAPTOP_L: "LAPTOP_L",
  DESKTOP: "DESKTOP",
  LANDSCAPE: "LANDSCAPE",
  PORTRAIT: "PORTRAIT",
  RESPONSIVE: "RESPONSIVE",
} as const;

type Device = keyof typeof DEVICES;
/** Device that is defined by its width alone. */
type BreakpointDevice = Exclude<Device, "LANDSCAPE" | "PORTRAIT" | "RESPONSIVE">;

const toDeviceName = (breakpoint: string) =>
  breakpoint.replace(/([a-z])([A-Z\d])/g, "$1_$2").toUpperCase() as BreakpointDevice;

const breakpoints = Object.keys(BREAKPOINTS) as (keyof typeof BREAKPOINTS)[];

const deviceQueries = breakpoints.map((breakpoint, index) => {
  const next = breakpoints[index + 1];
  const mediaQuery = devices[breakpoint];
  return {
    device: toDeviceName(breakpoint),
    mediaQuery,
    /** Media query for widths from this breakpoint to just below the next so that ranges never overlap. */
    range: next ? `${mediaQuery} and (max-width: calc(${BREAKPOINTS[next]} - 0.05px))` : mediaQuery,
  };
});

export interface MediaQueryOptions {
  breakpoint?: BreakpointDevice;
  /** Matches screens in the width range of any of these devices. Ignored if `breakpoint` is given. */
  breakpoints?: readonly BreakpointDevice[];
  /** Matches screens that are narrower than `breakpoint`. */
  invert?: boolean;
}

export function mediaQueryFor({ breakpoint, breakpoints: named = [], invert = false }: MediaQueryOptions) {
  if (!breakpoint) {
    return deviceQueries
      .filter(({ device }) => named.includes(device))
      .map(({ range }) => range)
      .join(",");
  }
  const query = deviceQueries.find(({ device }) => device === breakpoint)?.mediaQuery ?? "";
  return invert ? `not all and ${query}` : query;
}
