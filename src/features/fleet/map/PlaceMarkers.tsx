import type L from "leaflet";
import { MapMarker } from "./MapMarker";

interface Place {
  id: string;
  name: string;
  lat: number;
  long: number;
}

interface Props<P> {
  map: L.Map;
  places: readonly P[];
  icon: L.Icon;
  zIndexOffset: number;
  onPress: (place: P) => void;
}

/**
 * Markers for places. Each place has two markers, 360 degrees apart, because the map repeats at the edge of the world.
 */
export const PlaceMarkers = <P extends Place>({ places, onPress, ...marker }: Props<P>) =>
  places.map((place) => {
    const handleClick = () => onPress(place);
    return [
      <MapMarker
        key={place.id}
        {...marker}
        lat={place.lat}
        long={place.long}
        label={place.name}
        onPress={handleClick}
      />,
      <MapMarker key={`${place.id} again`} {...marker} lat={place.lat} long={place.long - 360} onPress={handleClick} />,
    ];
  });
