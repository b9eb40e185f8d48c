import JsBarcode from "jsbarcode";

interface BarcodeLook {
  /** Pixels of the thinnest bar. */
  width: number;
  height: number;
  /** The quiet zone around the bars. */
  margin: number;
}

/** What scanners need to the left and right of the bars, in breadths of the thinnest one. */
const QUIET_ZONE = 10;

/**
 * A drawing that stays sharp on every screen; nothing for a text that has no bars. It brings its own white, since browsers
 * that darken a page leave its pictures as they are. To the left and right this white may reach over the given margin.
 */
export function barcodeSvg(value: string, { width, height, margin }: BarcodeLook) {
  const drawing: { encodings?: { data: string }[] } = {};
  // Told about the validity the library draws nothing; else it would throw.
  JsBarcode(drawing, value, { valid: () => {} });
  const modules = drawing.encodings?.map(({ data }) => data).join("");
  if (!modules) return undefined;

  const bars = Array.from(modules.matchAll(/1+/g), ({ index, 0: { length } }) => {
    const breadth = length * width;
    return `M${margin + index * width} ${margin}h${breadth}v${height}h-${breadth}z`;
  });
  const size = { width: modules.length * width + 2 * margin, height: height + 2 * margin };
  const overhang = Math.max(0, QUIET_ZONE * width - margin);
  const breadth = size.width + 2 * overhang;
  const svg =
    `<svg xmlns="http://www.w3.org/2000/svg" width="${breadth}" height="${size.height}" ` +
    `viewBox="${-overhang} 0 ${breadth} ${size.height}" preserveAspectRatio="none" shape-rendering="crispEdges">` +
    `<path fill="#fff" d="M${-overhang} 0h${breadth}v${size.height}H${-overhang}z"/><path d="${bars.join("")}"/></svg>`;
  return { src: `data:image/svg+xml,${encodeURIComponent(svg)}`, ...size, overhang };
}
