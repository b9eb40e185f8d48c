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
  const press = useRef(onPress);
  press.current = onPress;
  const marker = useRef<L.Marker>(null);

  useEffect(() => {
    const added = L.marker([0, 0], { icon, keyboard: !!label, riseOnHover: true, zIndexOffset });
    added.on("click", () => press.current());
    added.on("keydown", ({ originalEvent }) => {
      if (originalEvent.key !== "Enter" && originalEvent.key !== " ") return;
      originalEvent.preventDefault();
      press.current();
    });
    added.addTo(map);
    const element = added.getElement();
    if (label) element?.setAttribute("aria-label", label);
    else element?.setAttribute("aria-hidden", "true");
    marker.current = added;
    return () => {
      added.remove();
    };
  }, [map, icon, label, zIndexOffset]);

  // Behind the one above: a ship moves on, its marker keeps the focus.
  useEffect(() => {
    marker.current?.setLatLng([lat, long]);
  });
  return null;
}
