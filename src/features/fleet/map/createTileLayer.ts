import world from "virtual:map-tiles";
import L from "leaflet";
import { settings } from "#core/settings";
import { getTileImageName } from "./getTileImageName";

/**
 * Creates a layer from the map tiles that are bundled with the app. All sea tiles share one picture, and all land tiles
 * share another.
 */
function createBundledTileLayer(address: string) {
  const layer = L.tileLayer(address);
  layer.getTileUrl = ({ z, x, y }: L.Coords) => address.replace("{z}/{x}/{y}", getTileImageName(world, z, x, y));
  return layer;
}

/**
 * Creates the map's background. Over the cloud, it shows satellite pictures from an external service if `MAP_TILES_URL`
 * is set.
 */
export const createTileLayer = (ownAddress: string, isOnCloud: boolean) =>
  isOnCloud && settings.MAP_TILES_URL
    ? L.tileLayer(`${settings.MAP_TILES_URL}/tiles/satellite/{z}/{x}/{y}.jpg?key={key}`, {
        key: settings.MAP_TILES_KEY,
      } as L.TileLayerOptions)
    : createBundledTileLayer(ownAddress);
