import type L from "leaflet";

/**
 * Removes a Leaflet map. Marks any running zoom animation as finished first, because Leaflet would otherwise try to
 * finish it after the map has been removed, and throw an error.
 */
export function removeMap(map: L.Map) {
  Object.assign(map, { _animatingZoom: false });
  map.remove();
}
