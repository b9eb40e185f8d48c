/** What a tile of the map shows: nothing but sea, nothing but land, or a coast, with the four tiles within it. */
export type MapTile =
  "sea" | "land" | "coast" | [northWest: MapTile, southWest: MapTile, northEast: MapTile, southEast: MapTile];

/** The name of a tile's picture. All open water shares one, and so does all land without a coast or a border. */
export function getTileImageName(world: MapTile, zoom: number, x: number, y: number) {
  let tile = world;
  for (let bit = zoom - 1; bit >= 0 && typeof tile !== "string"; bit -= 1) {
    tile = tile[2 * ((x >> bit) & 1) + ((y >> bit) & 1)] ?? "sea";
  }
  return tile === "sea" || tile === "land" ? tile : `${zoom}/${x}/${y}`;
}
