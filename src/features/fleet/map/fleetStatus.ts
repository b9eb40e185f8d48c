import type { FleetServiceShip, FleetShipStatus, MeasuredValue } from "#state/types/ship";

function parseMeasuredValue(measured?: MeasuredValue) {
  const value = Number.parseFloat(String(measured?.Value));
  return Number.isNaN(value) ? null : value;
}

export function toFleetShipStatus({
  FidelioCode: shipCode,
  ShipName: shipName,
  NauticalInfo,
  CruiseInfo,
  MeteoInfo,
}: FleetServiceShip): FleetShipStatus {
  const [last, next] = CruiseInfo?.Ports ?? [];
  return {
    shipCode,
    shipName,
    latitude: parseMeasuredValue(NauticalInfo?.Position?.Latitude),
    longitude: parseMeasuredValue(NauticalInfo?.Position?.Longitude),
    speed: parseMeasuredValue(NauticalInfo?.Speed),
    departurePort: { id: last?.Id, name: last?.Name, departureTime: last?.DepartureTimeLT },
    arrivalPort: { id: next?.Id, name: next?.Name, arrivalTime: next?.ArrivalTimeLT },
    windSpeed: parseMeasuredValue(MeteoInfo?.WindSpeed),
    windDirection: MeteoInfo?.WindDirection?.Value,
    temperature: MeteoInfo?.Temperature ?? { Value: "", Unit: "" },
  };
}
