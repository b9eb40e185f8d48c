import type { FleetShipStatus, Measured, ShipInStatus } from "#state/shapes/ship";

function numberIn(measured?: Measured) {
  const value = Number.parseFloat(String(measured?.Value));
  return Number.isNaN(value) ? null : value;
}

export function readShipStatus({
  FidelioCode: shipCode,
  ShipName: shipName,
  NauticalInfo,
  CruiseInfo,
  MeteoInfo,
}: ShipInStatus): FleetShipStatus {
  const [last, next] = CruiseInfo?.Ports ?? [];
  return {
    shipCode,
    shipName,
    latitude: numberIn(NauticalInfo?.Position?.Latitude),
    longitude: numberIn(NauticalInfo?.Position?.Longitude),
    speed: numberIn(NauticalInfo?.Speed),
    departurePort: { id: last?.Id, name: last?.Name, departureTime: last?.DepartureTimeLT },
    arrivalPort: { id: next?.Id, name: next?.Name, arrivalTime: next?.ArrivalTimeLT },
    windSpeed: numberIn(MeteoInfo?.WindSpeed),
    windDirection: MeteoInfo?.WindDirection?.Value,
    temperature: MeteoInfo?.Temperature ?? { Value: "", Unit: "" },
  };
}
