/** The drawing board: every picture is 1200 by 800, and what matters stands in its middle. */
export const PICTURE_WIDTH = 1200;
/**
 * Scenes write 1200 and 800 into their own backgrounds, so changing these constants resizes the
 * canvas but not what is painted on it.
 */
export const PICTURE_HEIGHT = 800;

export type Point = readonly [x: number, y: number];

/**
 * Rounds to one decimal, which keeps the text short: 10.26 becomes 10.3. Opacities given as
 * numbers are rounded as well, so steps finer than a tenth are lost.
 */
const formatNumber = (value: number) => String(Math.round(value * 10) / 10);

/**
 * Every attribute brings its own leading space, so the result can follow a tag name directly.
 * Undefined values are dropped, while strings go in unescaped and must not contain a double quote.
 */
const formatAttributes = (values: Record<string, string | number | undefined>) =>
  Object.entries(values)
    .filter(([, value]) => value !== undefined)
    .map(([name, value]) => ` ${name}="${typeof value === "number" ? formatNumber(value) : value}"`)
    .join("");

/**
 * Helpers spread the style after their own attributes, so a style entry with the same name wins.
 */
type SvgStyle = Partial<
  Record<"fill-rule" | "opacity" | "stroke" | "stroke-width" | "stroke-linecap" | "transform", string | number>
>;

/** A closed outline. */
export const polygon = (points: readonly Point[], fill: string, style: SvgStyle = {}) =>
  `<path d="M${points.map(([x, y]) => `${formatNumber(x)} ${formatNumber(y)}`).join("L")}Z"${formatAttributes({ fill, ...style })}/>`;

/** Any path, in the language of SVG. */
export const path = (d: string, fill: string, style: SvgStyle = {}) =>
  `<path d="${d}"${formatAttributes({ fill, ...style })}/>`;

/**
 * Takes path data, which may hold several separate strokes. Without fill none, SVG would fill the
 * shape black. Round caps lengthen every dash by the stroke width, so dashed lines pass butt to
 * keep their gaps.
 */
export const line = (
  d: string,
  stroke: string,
  width: number,
  style: SvgStyle & { "stroke-dasharray"?: string } = {},
) =>
  `<path d="${d}" fill="none"${formatAttributes({ stroke, "stroke-width": width, "stroke-linecap": "round", ...style })}/>`;

/**
 * x and y name the top left corner. A radius of 0 leaves out rx; pass it explicitly when a style
 * follows.
 */
export const box = (
  x: number,
  y: number,
  width: number,
  height: number,
  fill: string,
  radius = 0,
  style: SvgStyle = {},
) => `<rect${formatAttributes({ x, y, width, height, fill, rx: radius || undefined, ...style })}/>`;

export const disc = (cx: number, cy: number, r: number, fill: string, style: SvgStyle = {}) =>
  `<circle${formatAttributes({ cx, cy, r, fill, ...style })}/>`;

/**
 * The radii are half the size: rx 190 gives an oval 380 wide.
 */
export const oval = (cx: number, cy: number, rx: number, ry: number, fill: string, style: SvgStyle = {}) =>
  `<ellipse${formatAttributes({ cx, cy, rx, ry, fill, ...style })}/>`;

/** Drawings moved, turned or scaled together. */
export const group = (transform: string, ...parts: string[]) => `<g transform="${transform}">${parts.join("")}</g>`;

/**
 * Fades the parts as one image, so overlaps do not show through. Opacities inside still multiply:
 * 0.5 within 0.5 gives 0.25.
 */
export const withOpacity = (opacity: number, ...parts: string[]) => `<g opacity="${opacity}">${parts.join("")}</g>`;

/** From top to bottom, used by others as `url(#id)`. */
export const gradient = (id: string, ...colors: string[]) =>
  `<linearGradient id="${id}" x2="0" y2="1">${colors
    .map((color, index) => `<stop offset="${formatNumber(index / (colors.length - 1))}" stop-color="${color}"/>`)
    .join("")}</linearGradient>`;

/** Light that fades outwards. */
export const glow = (id: string, color: string, cx: number, cy: number, r: number, strength = 0.8) =>
  `<radialGradient id="${id}"><stop stop-color="${color}" stop-opacity="${strength}"/><stop offset="1" stop-color="${color}" stop-opacity="0"/></radialGradient>${disc(cx, cy, r, `url(#${id})`)}`;

export const svgWithSize = (width: number, height: number, ...parts: string[]) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}">${parts.join("")}</svg>`;

export const svg = (...parts: string[]) => svgWithSize(PICTURE_WIDTH, PICTURE_HEIGHT, ...parts);

interface TextStyle {
  size: number;
  fill: string;
  anchor?: "start" | "middle" | "end";
  spacing?: number;
  isPlain?: boolean;
}

/** Words in the reader's own fonts. */
export const svgText = (
  text: string,
  x: number,
  y: number,
  { size, fill, anchor = "middle", spacing, isPlain }: TextStyle,
) =>
  `<text${formatAttributes({
    x,
    y,
    fill,
    "font-size": size,
    "text-anchor": anchor,
    "letter-spacing": spacing,
    "font-family": isPlain ? "Helvetica, Arial, sans-serif" : "Georgia, Times New Roman, serif",
  })}>${text.replaceAll("&", "&amp;").replaceAll("<", "&lt;")}</text>`;

/** The same numbers each time, so that a picture never changes. */
export function createSeededRandom(seed: number) {
  // The state belongs to this one generator, so results depend on how many calls came before.
  let state = seed * 2654435761;
  return (from = 0, to = 1) => {
    // Math.imul keeps the low 32 bits exact where a plain product would lose them, and the final
    // OR wraps the sum back to 32 bits.
    state = (Math.imul(state ^ (state >>> 15), 2246822519) + 3266489917) | 0;
    // The unsigned shift makes the fraction run from 0 up to, but not including, 1. A fraction of
    // 0.5 between 38 and 78 gives 58.
    return from + (((state ^ (state >>> 13)) >>> 0) / 2 ** 32) * (to - from);
  };
}

/**
 * Joins without a separator, so repeated path data must start with its own command letter. A count
 * of 0 gives an empty string.
 */
export const repeat = (count: number, draw: (index: number) => string) =>
  Array.from({ length: count }, (_, index) => draw(index)).join("");
