import L from "leaflet";
import { useEffect, useState } from "react";
import type { VoyagePosition } from "#state/types/ship";
import shipPathDot from "./ship_path_dot.svg?no-inline";

const icon = L.icon({ iconUrl: shipPathDot, iconSize: [8, 8] });

const getDotInterval = (map: L.Map) => (map.getZoom() > 4 ? 1 : 3);

/** Dotted track of a voyage. If the map is zoomed out, only every third dot is shown. */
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
      // Add each dot twice, 360 degrees apart, so that a track continues beyond the edge of the map.
      .flatMap(({ lat, long }) => [long, long - 360].map((place) => L.latLng(lat, place)))
      .map((place) => L.marker(place, { icon, keyboard: false, interactive: false }));
    const dotLayer = L.layerGroup(dots).addTo(map);
    return () => {
      dotLayer.remove();
    };
  }, [map, positions, dotInterval]);
  return null;
}
