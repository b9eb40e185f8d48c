import world from "virtual:map-tiles";
import L from "leaflet";
import { settings } from "#core/settings";
import { getTileImageName } from "./getTileImageName";

/** The tiles that lie with the page. Those of open water share one picture. */
function createBundledTileLayer(address: string) {
  const layer = L.tileLayer(address);
  layer.getTileUrl = ({ z, x, y }: L.Coords) => address.replace("{z}/{x}/{y}", getTileImageName(world, z, x, y));
  return layer;
}

/** Ashore an outside service shows the world from above, if the operator has an account there. */
export const createTileLayer = (ownAddress: string, isOnCloud: boolean) =>
  isOnCloud && settings.MAP_TILES_URL
    ? L.tileLayer(`${settings.MAP_TILES_URL}/tiles/satellite/{z}/{x}/{y}.jpg?key={key}`, {
        key: settings.MAP_TILES_KEY,
      } as L.TileLayerOptions)
    : createBundledTileLayer(ownAddress);
