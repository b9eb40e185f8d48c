import L from "leaflet";
import { useEffect, useState } from "react";
import type { VoyagePosition } from "#state/types/ship";
import shipPathDot from "./ship_path_dot.svg?no-inline";

const icon = L.icon({ iconUrl: shipPathDot, iconSize: [8, 8] });

/** Returns 1 to show every dot or, if the map is zoomed out, 3 to show every third dot. */
const getDotInterval = (map: L.Map) => (map.getZoom() > 4 ? 1 : 3);

/** Dotted track of a voyage. */
export function VoyageTrackDots({ map, positions }: { map: L.Map; positions: readonly VoyagePosition[] }) {
  const [dotInterval, setDotInterval] = useState(() => getDotInterval(map));
  useEffect(() => {
    const onZoom = () => setDotInterval(getDotInterval(map));
    map.on("zoomend", onZoom);
    return () => {
      map.off("zoomend", onZoom);
    };
  }, [map]);

  useEffect(() => {
    const dots = positions
      .filter((_, index) => index % dotInterval === 0)
      // Add each dot twice, 360 degrees apart so that a track continues beyond the edge of the map.
      .flatMap(({ lat, long }) => [L.latLng(lat, long), L.latLng(lat, long - 360)])
      .map((position) => L.marker(position, { icon, keyboard: false, interactive: false }));
    const dotLayer = L.layerGroup(dots).addTo(map);
    return () => {
      dotLayer.remove();
    };
  }, [map, positions, dotInterval]);
  return null;
}
