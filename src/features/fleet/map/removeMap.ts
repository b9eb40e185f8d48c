import type L from "leaflet";

/**
 * Removes a Leaflet map. Leaflet ends a zoom animation with a delay, and would throw an error
 * if the map is gone by then.
 */
export function removeMap(map: L.Map) {
  Object.assign(map, { _animatingZoom: false });
  map.remove();
}
