import L from "leaflet";
import { useEffect, useRef } from "react";

interface Props {
  map: L.Map;
  lat: number;
  long: number;
  icon: L.Icon | L.DivIcon;
  /** What screen readers say. Without it only a pointer finds the marker. */
  label?: string;
  /** Over others that lie lower. */
  zIndexOffset?: number;
  onPress: () => void;
}

/** Something on the map that can be pressed: by a finger, the mouse, Enter or the space bar. */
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

  // Behind the one above: a ship moves on, its marker keeps the focus.
  useEffect(() => {
    markerRef.current?.setLatLng([lat, long]);
  });
  return null;
}
