import { readFile } from "node:fs/promises";

/** Parameters of a tile's URL. The last one includes the file extension, e.g. "5.jpg". */
export interface TileParams {
  zoom?: string;
  x?: string;
  y?: string;
}

type Tile = string | Tile[];

const TILES_FOLDER = new URL("../../dist/maptiles/", import.meta.url);
const readTileFile = (name: string) => readFile(new URL(name, TILES_FOLDER)).catch(() => undefined);

/**
 * Returns a tile of the map that the build has drawn. All tiles that contain only sea or only land share one picture.
 * The file "world.json" lists them.
 */
export async function readMapTile(params: TileParams) {
  const zoom = Number.parseInt(params.zoom ?? "", 10);
  const x = Number.parseInt(params.x ?? "", 10);
  // `parseInt` ignores the file extension.
  const y = Number.parseInt(params.y ?? "", 10);
  const tilePlan = await readTileFile("world.json");
  if (!tilePlan) return undefined;
  let tile: Tile | undefined = JSON.parse(tilePlan.toString());
  for (let bit = zoom - 1; bit >= 0 && Array.isArray(tile); bit -= 1)
    tile = tile[2 * ((x >> bit) & 1) + ((y >> bit) & 1)];
  return readTileFile(tile === "sea" || tile === "land" ? `${tile}.png` : `${zoom}/${x}/${y}.png`);
}
