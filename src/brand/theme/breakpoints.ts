/** Minimum widths in ascending order. */
export const BREAKPOINTS = {
  mobileS: "320px",
  mobileM: "375px",
  mobileL: "425px",
  tablet: "768px",
  laptop: "1024px",
  laptopL: "1440px",
  desktop: "2560px",
} as const;

type Breakpoint = keyof typeof BREAKPOINTS;

const buildMediaQueries = (buildQuery: (width: string) => string) =>
  Object.fromEntries(Object.entries(BREAKPOINTS).map(([name, width]) => [name, buildQuery(width)])) as Record<
    Breakpoint,
    string
  >;

const buildLandscapeQuery = (width: string) => `(min-height: ${width}) and (orientation: landscape)`;
const buildPortraitQuery = (width: string) => `(min-width: ${width}) and (orientation: portrait)`;

/** Media queries for the breakpoints, e.g. `@media ${devices.tablet}`. */
export const devices = {
  ...buildMediaQueries((width) => `(min-width: ${width})`),
  landscape: buildMediaQueries(buildLandscapeQuery),
  portrait: buildMediaQueries(buildPortraitQuery),
  /**
   * For screens whose shorter side has at least the given size. So `responsive.tablet` leaves out phones in landscape
   * mode.
   */
  responsive: buildMediaQueries(
    (width) => `screen and ${buildPortraitQuery(width)}, screen and ${buildLandscapeQuery(width)}`,
  ),
};
