declare module "virtual:map-tiles" {
  const world: import("./getTileImageName").MapTile;
  export default world;
}
