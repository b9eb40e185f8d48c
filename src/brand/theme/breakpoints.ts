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

const buildMediaQueries = (write: (width: string) => string) =>
  Object.fromEntries(Object.entries(BREAKPOINTS).map(([name, width]) => [name, write(width)])) as Record<
    Breakpoint,
    string
  >;

const landscape = (width: string) => `(min-height: ${width}) and (orientation: landscape)`;
const portrait = (width: string) => `(min-width: ${width}) and (orientation: portrait)`;

/** Media queries for the breakpoints, e.g. `@media ${devices.tablet}`. */
export const devices = {
  ...buildMediaQueries((width) => `(min-width: ${width})`),
  landscape: buildMediaQueries(landscape),
  portrait: buildMediaQueries(portrait),
  responsive: buildMediaQueries((width) => `screen and ${portrait(width)}, screen and ${landscape(width)}`),
};
