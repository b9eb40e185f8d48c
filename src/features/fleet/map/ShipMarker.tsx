import L from "leaflet";
import { useEffect, useMemo, useRef } from "react";
import { byBrand } from "#brand/theme/byBrand";
import type { FleetShipStatus } from "#state/types/ship";
import { MapMarker } from "./MapMarker";

interface Props {
  map: L.Map;
  ship: FleetShipStatus & { latitude: number; longitude: number };
  /** URL of the marker's picture. */
  picture: string;
  width: number;
  height: number;
  /** Zoom level from which the ship's name is visible above the marker. */
  openPopupZoom?: number;
  onPress: () => void;
}

const brandName = byBrand({ QMR: "Quillmar", VRX: "Vantrell", LKQ: "Larkway" });

export function ShipMarker({ map, ship, picture, width, height, openPopupZoom = 5, onPress }: Props) {
  const { shipName = ship.shipCode, latitude, longitude } = ship;
  const icon = useMemo(() => {
    const image = Object.assign(new Image(width, height), { src: picture, ariaLabel: `${brandName} icon ${shipName}` });
    image.setAttribute("role", "button");
    return L.divIcon({
      html: image,
      iconSize: [width, height],
      // The picture is a pin, whose tip marks the position.
      iconAnchor: [width / 2, height],
      className: `${brandName} icon`,
    });
  }, [picture, width, height, shipName]);
  const namePopup = useMemo(() => {
    const name = document.createElement("span");
    name.textContent = shipName;
    const stayOpenOptions = { autoClose: false, closeOnClick: false, closeOnEscapeKey: false };
    return L.popup({ ...stayOpenOptions, autoPan: false, closeButton: false, offset: [0, 8 - height], content: name });
  }, [shipName, height]);

  const updateNamePopupRef = useRef(() => {});
  updateNamePopupRef.current = () => {
    if (map.getZoom() >= openPopupZoom) namePopup.setLatLng([latitude, longitude]).addTo(map);
    else namePopup.remove();
  };
  useEffect(() => updateNamePopupRef.current());
  useEffect(() => {
    const onZoom = () => updateNamePopupRef.current();
    map.on("zoomend", onZoom);
    return () => {
      map.off("zoomend", onZoom);
      namePopup.remove();
    };
  }, [map, namePopup]);

  return <MapMarker map={map} lat={latitude} long={longitude} icon={icon} label={shipName} onPress={onPress} />;
}
