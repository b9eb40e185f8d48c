import { readFile } from "node:fs/promises";

/** As they stand in an address; the last one carries the picture's ending. */
export interface TileParams {
  zoom?: string;
  x?: string;
  y?: string;
}

type Tile = string | Tile[];

const FOLDER = new URL("../../dist/maptiles/", import.meta.url);
const read = (name: string) => readFile(new URL(name, FOLDER)).catch(() => undefined);

/** A tile of the map that the build has drawn. Those of nothing but "sea" or "land" share a picture: the plan says which. */
export async function mapTile(params: TileParams) {
  const [zoom, x, y] = [params.zoom, params.x, params.y].map((text) => Number.parseInt(text ?? "", 10));
  const plan = await read("world.json");
  if (!plan || zoom === undefined || x === undefined || y === undefined) return undefined;
  let tile: Tile | undefined = JSON.parse(plan.toString());
  for (let bit = zoom - 1; bit >= 0 && Array.isArray(tile); bit -= 1)
    tile = tile[2 * ((x >> bit) & 1) + ((y >> bit) & 1)];
  return read(tile === "sea" || tile === "land" ? `${tile}.png` : `${zoom}/${x}/${y}.png`);
}
