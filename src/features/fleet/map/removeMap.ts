import type L from "leaflet";

/** The library ends a zoom that is under way a moment later, and stumbles over a map that has gone meanwhile. */
export function removeMap(map: L.Map) {
  Object.assign(map, { _animatingZoom: false });
  map.remove();
}
