/** The drawing board: every picture is 1200 by 800, and what matters stands in its middle. */
export const WIDTH = 1200;
export const HEIGHT = 800;

export type Point = readonly [x: number, y: number];

const short = (value: number) => String(Math.round(value * 10) / 10);

const attributes = (values: Record<string, string | number | undefined>) =>
  Object.entries(values)
    .filter(([, value]) => value !== undefined)
    .map(([name, value]) => ` ${name}="${typeof value === "number" ? short(value) : value}"`)
    .join("");

type Style = Partial<
  Record<"fill-rule" | "opacity" | "stroke" | "stroke-width" | "stroke-linecap" | "transform", string | number>
>;

/** A closed outline. */
export const shape = (points: readonly Point[], fill: string, style: Style = {}) =>
  `<path d="M${points.map(([x, y]) => `${short(x)} ${short(y)}`).join("L")}Z"${attributes({ fill, ...style })}/>`;

/** Any path, in the language of SVG. */
export const drawn = (d: string, fill: string, style: Style = {}) =>
  `<path d="${d}"${attributes({ fill, ...style })}/>`;

export const line = (d: string, stroke: string, width: number, style: Style & { "stroke-dasharray"?: string } = {}) =>
  `<path d="${d}" fill="none"${attributes({ stroke, "stroke-width": width, "stroke-linecap": "round", ...style })}/>`;

export const box = (x: number, y: number, width: number, height: number, fill: string, radius = 0, style: Style = {}) =>
  `<rect${attributes({ x, y, width, height, fill, rx: radius || undefined, ...style })}/>`;

export const disc = (cx: number, cy: number, r: number, fill: string, style: Style = {}) =>
  `<circle${attributes({ cx, cy, r, fill, ...style })}/>`;

export const oval = (cx: number, cy: number, rx: number, ry: number, fill: string, style: Style = {}) =>
  `<ellipse${attributes({ cx, cy, rx, ry, fill, ...style })}/>`;

/** Drawings moved, turned or scaled together. */
export const group = (transform: string, ...parts: string[]) => `<g transform="${transform}">${parts.join("")}</g>`;

export const faded = (opacity: number, ...parts: string[]) => `<g opacity="${opacity}">${parts.join("")}</g>`;

/** From top to bottom, used by others as `url(#id)`. */
export const gradient = (id: string, ...colors: string[]) =>
  `<linearGradient id="${id}" x2="0" y2="1">${colors
    .map((color, index) => `<stop offset="${short(index / (colors.length - 1))}" stop-color="${color}"/>`)
    .join("")}</linearGradient>`;

/** Light that fades outwards. */
export const glow = (id: string, color: string, cx: number, cy: number, r: number, strength = 0.8) =>
  `<radialGradient id="${id}"><stop stop-color="${color}" stop-opacity="${strength}"/><stop offset="1" stop-color="${color}" stop-opacity="0"/></radialGradient>${disc(cx, cy, r, `url(#${id})`)}`;

export const svgOf = (width: number, height: number, ...parts: string[]) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}">${parts.join("")}</svg>`;

export const svg = (...parts: string[]) => svgOf(WIDTH, HEIGHT, ...parts);

interface Lettering {
  size: number;
  fill: string;
  anchor?: "start" | "middle" | "end";
  spacing?: number;
  isPlain?: boolean;
}

/** Words in the reader's own fonts. */
export const words = (
  text: string,
  x: number,
  y: number,
  { size, fill, anchor = "middle", spacing, isPlain }: Lettering,
) =>
  `<text${attributes({
    x,
    y,
    fill,
    "font-size": size,
    "text-anchor": anchor,
    "letter-spacing": spacing,
    "font-family": isPlain ? "Helvetica, Arial, sans-serif" : "Georgia, Times New Roman, serif",
  })}>${text.replaceAll("&", "&amp;").replaceAll("<", "&lt;")}</text>`;

/** The same numbers each time, so that a picture never changes. */
export function dice(seed: number) {
  let state = seed * 2654435761;
  return (from = 0, to = 1) => {
    state = (Math.imul(state ^ (state >>> 15), 2246822519) + 3266489917) | 0;
    return from + (((state ^ (state >>> 13)) >>> 0) / 2 ** 32) * (to - from);
  };
}

export const repeat = (count: number, draw: (index: number) => string) =>
  Array.from({ length: count }, (_, index) => draw(index)).join("");
