import L from "leaflet";
import { useEffect, useState } from "react";
import type { VoyagePosition } from "#state/types/ship";
import shipPathDot from "./ship_path_dot.svg?no-inline";

const icon = L.icon({ iconUrl: shipPathDot, iconSize: [8, 8] });

const getDotInterval = (map: L.Map) => (map.getZoom() > 4 ? 1 : 3);

/** Where the ship went. From afar a third of the dots will do. */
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
      // A track across the edge of the world goes on beyond it.
      .flatMap(({ lat, long }) => [long, long - 360].map((place) => L.latLng(lat, place)))
      .map((place) => L.marker(place, { icon, keyboard: false, interactive: false }));
    const dotLayer = L.layerGroup(dots).addTo(map);
    return () => {
      dotLayer.remove();
    };
  }, [map, positions, dotInterval]);
  return null;
}
