/**
 * Draws the pictures for spa categories in code instead of loading image files. Each service group
 * has two gradient colours and a line drawing, and `spaCategoryTileImage` puts them into one SVG
 * template with a fixed size and the same pale circles. The result is a complete data URL, so it
 * needs no request. A group without an entry in the table gives undefined.
 */
interface CategoryTile {
  /** Colours of the background gradient. */
  from: string;
  /**
   * The gradient runs from `from` in the top left corner to this colour in the bottom right one.
   */
  to: string;
  /** SVG path on a 96 by 96 canvas. */
  drawing: string;
}

/**
 * The keys have to equal the service group exactly, as the lookup changes neither case nor spaces.
 * Drawings are stroked in white and not filled, so shapes show as outlines. Nothing clips them:
 * points outside 0 to 96 would run into the rest of the tile.
 */
const TILES_BY_SERVICE_GROUP: Record<string, CategoryTile> = {
  acupunctureservices: {
    from: "#5b8a83",
    to: "#2f5d62",
    drawing:
      "M20 76q28-12 56 0M36 69 29 35M48 68V31M60 69l7-34M25 29a3 3 0 1 0 6 0 3 3 0 1 0-6 0M45 25a3 3 0 1 0 6 0 3 3 0 1 0-6 0M65 29a3 3 0 1 0 6 0 3 3 0 1 0-6 0",
  },
  couplestreatments: {
    from: "#c98b8b",
    to: "#8d5b70",
    drawing: "M38 66 20 48a12 12 0 0 1 18-16 12 12 0 0 1 18 16ZM56 40a11 11 0 0 1 20 14L58 72 48 62",
  },
  detoxwrapsbodytherap: {
    from: "#7fa77a",
    to: "#3f6b4f",
    drawing: "M22 74C18 40 38 20 76 20 78 58 58 78 30 70M22 80c8-22 22-36 38-46",
  },
  zenhara: {
    from: "#8fa6c9",
    to: "#4b5f8c",
    drawing:
      "M48 72C34 62 34 38 48 24c14 14 14 38 0 48ZM34 40C26 38 20 38 14 42c2 18 16 30 34 30M62 40c8-2 14-2 20 2-2 18-16 30-34 30",
  },
  facialtreatments: {
    from: "#d3a98c",
    to: "#96694f",
    drawing:
      "M28 40c0-14 8-22 20-22s20 8 20 22c0 20-10 36-20 36S28 60 28 40ZM36 42q4 4 8 0M52 42q4 4 8 0M42 60q6 5 12 0",
  },
  fitnessprogram: {
    from: "#6f8fae",
    to: "#35536f",
    drawing: "M36 48h24M30 32v32M66 32v32M22 38v20M74 38v20M16 46v4M80 46v4",
  },
  hairservices: {
    from: "#b59a7a",
    to: "#72583d",
    drawing: "M18 34h60v10H18ZM24 44v26M32 44v26M40 44v26M48 44v26M56 44v26M64 44v26M72 44v26",
  },
  massagetherapies: {
    from: "#8b9a9c",
    to: "#4d5c5f",
    drawing:
      "M18 68a30 9 0 1 0 60 0 30 9 0 1 0-60 0ZM26 50a22 8 0 1 0 44 0 22 8 0 1 0-44 0ZM34 34a14 7 0 1 0 28 0 14 7 0 1 0-28 0Z",
  },
  medispacosmetictreat: {
    from: "#a590bd",
    to: "#65517f",
    drawing: "M44 22q3 19 22 22-19 3-22 22-3-19-22-22 19-3 22-22ZM70 58q1 9 10 10-9 1-10 10-1-9-10-10 9-1 10-10Z",
  },
  mensservices: {
    from: "#7d8794",
    to: "#3e4856",
    drawing: "M48 46c4-8 16-10 20-2 2 6 8 6 12 2-2 14-24 18-32 6-8 12-30 8-32-6 4 4 10 4 12-2 4-8 16-6 20 2Z",
  },
  nailservices: {
    from: "#cf8fa6",
    to: "#8c4f6b",
    drawing: "M40 18h16l2 24H38ZM32 48q0-6 8-6h16q8 0 8 6v24q0 6-8 6H40q-8 0-8-6ZM32 58h32",
  },
  relaxationareas: {
    from: "#7fb3bf",
    to: "#3b7386",
    drawing:
      "M32 46a16 16 0 0 1 32 0M48 20v-6M70 28l4-4M26 28l-4-4M14 58q8-8 17 0t17 0 17 0 17 0M14 72q8-8 17 0t17 0 17 0 17 0",
  },
  toothwhitening: {
    from: "#9fc0cf",
    to: "#5687a0",
    drawing:
      "M48 28c-8-6-24-6-24 12 0 12 6 16 8 28 2 10 8 12 10 2 1-8 2-12 6-12s5 4 6 12c2 10 8 8 10-2 2-12 8-16 8-28 0-18-16-18-24-12Z",
  },
};

/** Returns the image for a spa category as a data URL. */
export function spaCategoryTileImage(serviceGroup: string) {
  const tile = TILES_BY_SERVICE_GROUP[serviceGroup];
  // Without this check, the destructuring below would throw for a group that has no tile. Callers
  // have to handle undefined.
  if (!tile) return undefined;
  const { from, to, drawing } = tile;
  // The SVG must be encoded because a raw `#` would end the URL's data: `#5b8a83` becomes
  // `%235b8a83`, and the gradient's `url(#a)` becomes `url(%23a)`. Parentheses stay as they are,
  // so CSS needs quotes around the URL. The translation centres the drawing on the tile: (384 -
  // 96) / 2 = 144 and (256 - 96) / 2 = 80.
  return `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 384 256"><defs><linearGradient id="a" x2="1" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient></defs><path fill="url(#a)" d="M0 0h384v256H0z"/><g fill="#fff"><circle cx="330" cy="36" r="110" opacity=".08"/><circle cx="56" cy="236" r="90" opacity=".07"/></g><path transform="translate(144 80)" d="${drawing}" fill="none" stroke="#fff" stroke-width="3.5" stroke-linecap="round" stroke-linejoin="round" opacity=".95"/></svg>`,
  )}`;
}
