import "leaflet/dist/leaflet.css";
import styled from "@emotion/styled";
import L from "leaflet";
import { useCallback, useEffect, useRef, useState } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { systemColors } from "#brand/theme/systemColors";
import type { FleetShipStatus, JournalEntry, PortOfCall, VoyagePosition } from "#state/types/ship";
import { reducedMotionQuery } from "#ui/styles/reducedMotionQuery";
import { createTileLayer } from "./createTileLayer";
import mapDotLayer from "./map_dot_layer.svg?no-inline";
import { PlaceMarkers } from "./PlaceMarkers";
import portDot from "./port_dot.svg?no-inline";
import { removeMap } from "./removeMap";
import { ShipMarker } from "./ShipMarker";
import { VoyageTrackDots } from "./VoyageTrackDots";

type ShipWithPosition = FleetShipStatus & { latitude: number; longitude: number };

export type MapItem = (FleetShipStatus & { type: "ship" }) | JournalEntry | PortOfCall;

interface Props {
  label: string;
  fleetData?: readonly FleetShipStatus[];
  currentShipCode: string;
  /** Initial center of the map if the position of the current ship is unknown. */
  centerLat?: number;
  centerLong?: number;
  defaultZoom?: number;
  /** URL of the picture for the ships' markers. `iconWidth` and `iconHeight` are in pixels. */
  icon: string;
  iconWidth?: number;
  iconHeight?: number;
  openPopupZoom?: number;
  /** URL of the map tiles that are bundled with the app, with the placeholders {z}/{x}/{y}. */
  tileURL: string;
  isOnCloud: boolean;
  selectedVoyagePostitions: readonly VoyagePosition[];
  selectedEntries: readonly JournalEntry[];
  qzvPorts: readonly PortOfCall[];
  /** Called when the guest taps an item on the map. Opens its details, or closes them if they are already open. */
  toggleDisplays: (item: MapItem) => void;
}

const journalIcon = L.icon({ iconUrl: mapDotLayer, iconSize: [25, 25] });
const portIcon = L.icon({ iconUrl: portDot, iconSize: [20, 20] });

const hasPosition = (ship: FleetShipStatus): ship is ShipWithPosition =>
  ship.latitude !== null && ship.longitude !== null;

const isAnimationAllowed = () => !window.matchMedia(reducedMotionQuery).matches;

/** World map with the positions of the brand's ships, and the track of the selected voyage. */
export function FleetMap({
  label,
  fleetData = [],
  currentShipCode,
  centerLat = 57.116039,
  centerLong = -135.395157,
  defaultZoom = 3,
  icon,
  iconWidth = 25,
  iconHeight = 25,
  openPopupZoom,
  tileURL,
  isOnCloud,
  selectedVoyagePostitions,
  selectedEntries,
  qzvPorts,
  toggleDisplays,
}: Props) {
  const [map, setMap] = useState<L.Map>();
  const ships = fleetData.filter(hasPosition);

  const current = ships.find(({ shipCode }) => shipCode === currentShipCode);
  const initialViewRef = useRef({
    center: L.latLng(current?.latitude ?? centerLat, current?.longitude ?? centerLong),
    zoom: defaultZoom,
  });
  const createMap = useCallback((box: HTMLDivElement | null) => {
    if (!box) return;
    const created = L.map(box, {
      ...initialViewRef.current,
      minZoom: 2,
      maxZoom: 7,
      worldCopyJump: true,
      // Don't scroll beyond the poles. To the east and west, the map repeats.
      maxBounds: [
        [-85, -10_000],
        [85, 10_000],
      ],
      maxBoundsViscosity: 1,
      zoomControl: false,
      attributionControl: false,
      zoomAnimation: isAnimationAllowed(),
      fadeAnimation: isAnimationAllowed(),
    });
    const observer = new ResizeObserver(() => created.invalidateSize());
    observer.observe(box);
    setMap(created);
    return () => {
      observer.disconnect();
      removeMap(created);
      setMap(undefined);
    };
  }, []);

  useEffect(() => {
    const tiles = map && createTileLayer(tileURL, isOnCloud).addTo(map);
    return () => {
      tiles?.remove();
    };
  }, [map, tileURL, isOnCloud]);

  const [firstEntry] = selectedEntries;
  useEffect(() => {
    if (firstEntry) map?.flyTo([firstEntry.lat, firstEntry.long], 3, { animate: isAnimationAllowed() });
  }, [map, firstEntry]);

  return (
    <Box ref={createMap} role="application" aria-label={label} data-keeps-touch>
      {map && (
        <>
          {ships.map((ship) => (
            <ShipMarker
              key={ship.shipCode}
              map={map}
              ship={ship}
              picture={icon}
              width={iconWidth}
              height={iconHeight}
              openPopupZoom={openPopupZoom}
              onPress={() => toggleDisplays({ ...ship, type: "ship" })}
            />
          ))}
          {selectedEntries.length > 0 && (
            <>
              <VoyageTrackDots map={map} positions={selectedVoyagePostitions} />
              <PlaceMarkers
                map={map}
                places={selectedEntries}
                icon={journalIcon}
                zIndexOffset={230}
                onPress={toggleDisplays}
              />
            </>
          )}
          <PlaceMarkers map={map} places={qzvPorts} icon={portIcon} zIndexOffset={220} onPress={toggleDisplays} />
        </>
      )}
    </Box>
  );
}

const Box = styled.div({
  position: "relative",
  // Above the page, but below the panels that slide over the map.
  zIndex: 1,
  width: "100%",
  height: "100%",
  // The color of the sea on the map tiles.
  "&.leaflet-container": { background: "#c6dde6", font: "inherit" },
  "& :focus-visible": { outline: `3px solid ${systemColors.focusBlue}`, outlineOffset: "2px" },
  "&:focus-visible": { outline: `3px solid ${systemColors.focusBlue}`, outlineOffset: "-3px" },
  "& .leaflet-popup-content-wrapper": { borderRadius: "4px", boxShadow: "0 1px 4px rgba(0, 0, 0, 0.3)" },
  "& .leaflet-popup-content": { margin: "0.25rem 0.5rem", color: brandTheme.primary, fontSize: "0.875rem" },
});
