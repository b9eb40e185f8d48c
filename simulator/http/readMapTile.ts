import { readFile } from "node:fs/promises";

/** URL parameters of a map tile. `y` includes the file extension, e.g. "5.jpg". */
export interface TileParams {
  zoom?: string;
  x?: string;
  y?: string;
}

/** Content of a tile: "sea", "land" or "coast", or the four smaller tiles inside it. */
type Tile = string | Tile[];

const TILES_FOLDER = new URL("../../dist/maptiles/", import.meta.url);
const readTileFile = (name: string) => readFile(new URL(name, TILES_FOLDER)).catch(() => undefined);

/**
 * Returns a map tile's picture from the build. All tiles that show only sea share one picture, and so do all tiles that
 * show only land.
 */
export async function readMapTile(params: TileParams) {
  const zoom = Number.parseInt(params.zoom ?? "", 10);
  const x = Number.parseInt(params.x ?? "", 10);
  // `parseInt` ignores the file extension.
  const y = Number.parseInt(params.y ?? "", 10);
  const worldFile = await readTileFile("world.json");
  if (!worldFile) return undefined;
  let tile: Tile | undefined = JSON.parse(worldFile.toString());
  // Each bit of `x` and `y`, from the highest to the lowest, selects one of the four smaller tiles.
  for (let bit = zoom - 1; bit >= 0 && Array.isArray(tile); bit -= 1)
    tile = tile[2 * ((x >> bit) & 1) + ((y >> bit) & 1)];
  return readTileFile(tile === "sea" || tile === "land" ? `${tile}.png` : `${zoom}/${x}/${y}.png`);
}
