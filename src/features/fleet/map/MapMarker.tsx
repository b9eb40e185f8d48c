import L from "leaflet";
import { useEffect, useRef } from "react";

interface Props {
  map: L.Map;
  lat: number;
  long: number;
  icon: L.Icon | L.DivIcon;
  /** Label for screen readers. Without it, the marker can't be reached with the keyboard. */
  label?: string;
  /** Markers with a higher offset are in front of others. */
  zIndexOffset?: number;
  onPress: () => void;
}

/** Marker on the map that reacts to taps, clicks, Enter and the space bar. */
export function MapMarker({ map, lat, long, icon, label, zIndexOffset, onPress }: Props) {
  const onPressRef = useRef(onPress);
  onPressRef.current = onPress;
  const markerRef = useRef<L.Marker>(null);

  useEffect(() => {
    const newMarker = L.marker([0, 0], { icon, keyboard: !!label, riseOnHover: true, zIndexOffset });
    newMarker.on("click", () => onPressRef.current());
    newMarker.on("keydown", ({ originalEvent }) => {
      if (originalEvent.key !== "Enter" && originalEvent.key !== " ") return;
      originalEvent.preventDefault();
      onPressRef.current();
    });
    newMarker.addTo(map);
    const element = newMarker.getElement();
    if (label) element?.setAttribute("aria-label", label);
    else element?.setAttribute("aria-hidden", "true");
    markerRef.current = newMarker;
    return () => {
      newMarker.remove();
    };
  }, [map, icon, label, zIndexOffset]);

  // This effect must come after the one that creates the marker. Moving the marker instead of creating a new one
  // preserves the keyboard focus.
  useEffect(() => {
    markerRef.current?.setLatLng([lat, long]);
  });
  return null;
}
