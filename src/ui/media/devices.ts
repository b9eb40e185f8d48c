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
/** A device that is a width and nothing else. */
type WidthDevice = Exclude<Device, "LANDSCAPE" | "PORTRAIT" | "RESPONSIVE">;

const deviceName = (breakpoint: string) =>
  breakpoint.replace(/([a-z])([A-Z\d])/g, "$1_$2").toUpperCase() as WidthDevice;

const breakpoints = Object.keys(BREAKPOINTS) as (keyof typeof BREAKPOINTS)[];

const widths = breakpoints.map((breakpoint, index) => {
  const next = breakpoints[index + 1];
  const mediaQuery = devices[breakpoint];
  return {
    device: deviceName(breakpoint),
    mediaQuery,
    /** Up to the next breakpoint, less a bit: neighbours never overlap. */
    range: next ? `${mediaQuery} and (max-width: calc(${BREAKPOINTS[next]} - 0.05px))` : mediaQuery,
  };
});

export interface MediaQueryOptions {
  breakpoint?: WidthDevice;
  /** Without `breakpoint`: the ranges of all of these. */
  breakpoints?: readonly WidthDevice[];
  /** Narrower than `breakpoint`. */
  invert?: boolean;
}

export function mediaQueryFor({ breakpoint, breakpoints: named = [], invert = false }: MediaQueryOptions) {
  if (!breakpoint) {
    return widths
      .filter(({ device }) => named.includes(device))
      .map(({ range }) => range)
      .join(",");
  }
  const query = widths.find(({ device }) => device === breakpoint)?.mediaQuery ?? "";
  return invert ? `not all and ${query}` : query;
}
