import JsBarcode from "jsbarcode";

interface BarcodeLook {
  /** Pixels of the thinnest bar. */
  width: number;
  height: number;
  /** The quiet zone around the bars. */
  margin: number;
}

/** A drawing that stays sharp on every screen; nothing for a text that has no bars. */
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
  const svg =
    `<svg xmlns="http://www.w3.org/2000/svg" width="${size.width}" height="${size.height}" ` +
    `viewBox="0 0 ${size.width} ${size.height}" preserveAspectRatio="none" shape-rendering="crispEdges">` +
    `<path d="${bars.join("")}"/></svg>`;
  return { src: `data:image/svg+xml,${encodeURIComponent(svg)}`, ...size };
}
