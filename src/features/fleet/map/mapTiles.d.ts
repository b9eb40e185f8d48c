declare module "virtual:map-tiles" {
  const world: import("../model/tilePicture").Tile;
  export default world;
}
