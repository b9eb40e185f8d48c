import L from "leaflet";
import { useEffect, useState } from "react";
import type { VoyagePosition } from "#state/shapes/ship";
import shipPathDot from "./ship_path_dot.svg?no-inline";

const icon = L.icon({ iconUrl: shipPathDot, iconSize: [8, 8] });

const everyNth = (map: L.Map) => (map.getZoom() > 4 ? 1 : 3);

/** Where the ship went. From afar a third of the dots will do. */
export function VoyageTrackDots({ map, positions }: { map: L.Map; positions: readonly VoyagePosition[] }) {
  const [frequency, setFrequency] = useState(() => everyNth(map));
  useEffect(() => {
    const onZoom = () => setFrequency(everyNth(map));
    map.on("zoomend", onZoom);
    return () => {
      map.off("zoomend", onZoom);
    };
  }, [map]);

  useEffect(() => {
    const dots = positions
      .filter((_, index) => index % frequency === 0)
      // A track across the edge of the world goes on beyond it.
      .flatMap(({ lat, long }) => [long, long - 360].map((place) => L.latLng(lat, place)))
      .map((place) => L.marker(place, { icon, keyboard: false, interactive: false }));
    const track = L.layerGroup(dots).addTo(map);
    return () => {
      track.remove();
    };
  }, [map, positions, frequency]);
  return null;
}
