/** Content of a map tile: only sea, only land, or a coast. An array contains the four smaller tiles inside it. */
export type MapTile =
  "sea" | "land" | "coast" | [northWest: MapTile, southWest: MapTile, northEast: MapTile, southEast: MapTile];

/**
 * Returns the name of a tile's picture. All tiles with only sea share one picture, and so do all tiles with only land.
 */
export function getTileImageName(world: MapTile, zoom: number, x: number, y: number) {
  let tile = world;
  for (let bit = zoom - 1; bit >= 0 && typeof tile !== "string"; bit -= 1) {
    tile = tile[2 * ((x >> bit) & 1) + ((y >> bit) & 1)] ?? "sea";
  }
  return tile === "sea" || tile === "land" ? tile : `${zoom}/${x}/${y}`;
}
