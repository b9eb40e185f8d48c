import world from "virtual:map-tiles";
import L from "leaflet";
import { settings } from "#core/settings";
import { tilePicture } from "../model/tilePicture";

/** The tiles that lie with the page. Those of open water share one picture. */
function ownTiles(address: string) {
  const layer = L.tileLayer(address);
  layer.getTileUrl = ({ z, x, y }: L.Coords) => address.replace("{z}/{x}/{y}", tilePicture(world, z, x, y));
  return layer;
}

/** Ashore an outside service shows the world from above, if the operator has an account there. */
export const tileLayer = (ownAddress: string, isOnCloud: boolean) =>
  isOnCloud && settings.MAP_TILES_URL
    ? L.tileLayer(`${settings.MAP_TILES_URL}/tiles/satellite/{z}/{x}/{y}.jpg?key={key}`, {
        key: settings.MAP_TILES_KEY,
      } as L.TileLayerOptions)
    : ownTiles(ownAddress);
