import { readFile } from "node:fs/promises";

/** As they stand in an address; the last one carries the picture's ending. */
export interface TileParams {
  zoom?: string;
  x?: string;
  y?: string;
}

type Tile = string | Tile[];

const TILES_FOLDER = new URL("../../dist/maptiles/", import.meta.url);
const readTileFile = (name: string) => readFile(new URL(name, TILES_FOLDER)).catch(() => undefined);

/** A tile of the map that the build has drawn. Those of nothing but "sea" or "land" share a picture: the plan says which. */
export async function readMapTile(params: TileParams) {
  const zoom = Number.parseInt(params.zoom ?? "", 10);
  const x = Number.parseInt(params.x ?? "", 10);
  // Ignores the file's extension: "5.jpg".
  const y = Number.parseInt(params.y ?? "", 10);
  const tilePlan = await readTileFile("world.json");
  if (!tilePlan) return undefined;
  let tile: Tile | undefined = JSON.parse(tilePlan.toString());
  for (let bit = zoom - 1; bit >= 0 && Array.isArray(tile); bit -= 1)
    tile = tile[2 * ((x >> bit) & 1) + ((y >> bit) & 1)];
  return readTileFile(tile === "sea" || tile === "land" ? `${tile}.png` : `${zoom}/${x}/${y}.png`);
}
