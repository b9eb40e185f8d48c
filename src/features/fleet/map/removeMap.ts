import type L from "leaflet";

/**
 * Removes a Leaflet map. If a zoom animation is running, mark it as finished first. Otherwise, Leaflet would try to
 * finish it after the map has been removed, and throw an error.
 */
export function removeMap(map: L.Map) {
  Object.assign(map, { _animatingZoom: false });
  map.remove();
}
