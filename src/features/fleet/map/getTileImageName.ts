/** Content of a map tile: only sea, only land, or a coast. An array contains the tile's four quarters. */
export type MapTile =
  "sea" | "land" | "coast" | [northWest: MapTile, southWest: MapTile, northEast: MapTile, southEast: MapTile];

/** Returns the name of a tile's picture. All sea tiles share one picture, and all land tiles share another. */
export function getTileImageName(world: MapTile, zoom: number, x: number, y: number) {
  let tile = world;
  // Each bit of `x` and `y`, from the highest to the lowest, selects one of the four quarters.
  for (let bit = zoom - 1; bit >= 0 && typeof tile !== "string"; bit -= 1) {
    const east = (x >> bit) & 1;
    const south = (y >> bit) & 1;
    tile = tile[2 * east + south] ?? "sea";
  }
  return tile === "sea" || tile === "land" ? tile : `${zoom}/${x}/${y}`;
}
