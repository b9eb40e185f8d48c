/*
 * Computes where the ships are at the world's current ship time and reports them in one response
 * format. The own ship follows its itinerary: port calls become timed legs, the current leg gives
 * a progress from 0 to 1, and this is turned into a point on the sea lane. The other ships have no
 * itinerary and shuttle along fixed routes by a rule based on the day number. Both kinds share the
 * interpolation and the response builder. No position is stored, so the same ship time gives the
 * same picture for the same world.
 */
import { FLEET_CODE, SHIP, SHIPS, type Ship } from "./brand";
import { toWallClock } from "./days";
import { findSailingOn, getItinerary } from "./voyages";
import { getShipDay, getShipTime, type World } from "./World";

type Position = [latitude: number, longitude: number];

interface Port {
  id: string;
  name: string;
  position: Position;
}

const PORTS: Record<string, Port> = {
  SEA: { id: "USSEA", name: "Seattle", position: [47.6, -122.35] },
  KTN: { id: "USKTN", name: "Ketchikan", position: [55.34, -131.66] },
  JNU: { id: "USJNU", name: "Juneau", position: [58.29, -134.4] },
  SIT: { id: "USSIT", name: "Sitka", position: [57.05, -135.35] },
};

/** Waypoints between two ports so that ships don't cross land on the map. */
const SEA_LANES: Record<string, Position[]> = {
  "SEA-KTN": [
    [48.2, -123.2],
    [48.5, -125.1],
    [51.2, -129.6],
    [54.2, -131.2],
    [55.1, -131.7],
  ],
  "KTN-JNU": [
    [55.3, -132.0],
    [56.1, -132.7],
    [57.0, -133.6],
    [57.9, -134.0],
  ],
  "JNU-SIT": [
    [58.1, -134.8],
    [57.2, -134.7],
    [56.1, -134.6],
    [56.7, -135.7],
  ],
  "SIT-SEA": [
    [56.6, -136.0],
    [52.3, -132.6],
    [49.8, -128.6],
    [48.5, -125.1],
    [48.2, -123.2],
  ],
};

const HOUR_MS = 3_600_000;

interface Leg {
  from: Port;
  to: Port;
  lane: Position[];
  departs: number;
  arrives: number;
}

/** Returns the legs of the current voyage, from port to port. While the ship is in port, it is at the end of a leg. */
function getLegs(world: World): Leg[] {
  // Days that belong to no sailing fall back to the current one, so there is still an itinerary to
  // work with.
  const sailing = findSailingOn(world, getShipDay(world)) ?? "current";
  const stops = getItinerary(world, sailing).filter(({ portCode, shipDay }) => shipDay && portCode !== "ATS");
  // slice(1) shifts the list by one, so `index` points to the stop before `stop`. Four stops give
  // up to three legs.
  return stops.slice(1).flatMap((stop, index) => {
    const last = stops[index];
    const from = PORTS[last?.portCode ?? ""];
    const to = PORTS[stop.portCode];
    // A pair without a usable passage yields no leg: an unknown port, a missing time, or two days
    // in the same port. The last case works by identity, since both lookups return the same PORTS
    // object.
    if (!from || !to || from === to || !last?.departureTime || !stop.arrivalTime) return [];
    // Keys have a direction. A pair that isn't listed, such as "KTN-SEA", gets an empty lane and
    // thus a straight line between the ports.
    const lane = SEA_LANES[`${last.portCode}-${stop.portCode}`] ?? [];
    // The "Z" doesn't mean UTC here. It reads the ship's wall-clock time as if it were UTC, which
    // makes the result comparable with getShipTime.
    const moment = (date: string, time: string) => Date.parse(`${date}T${time}Z`);
    return {
      from,
      to,
      lane,
      departs: moment(last.date, last.departureTime),
      arrives: moment(stop.date, stop.arrivalTime),
    };
  });
}

/** Returns the position of a ship on its route. `progress` goes from 0 to 1. */
function getPositionAlongRoute(waypoints: Position[], progress: number): Position {
  const lengths = waypoints.slice(1).map(([lat, long], index) => {
    const [fromLat, fromLong] = waypoints[index] as Position;
    // Measures in degrees on a flat map. Degrees of longitude get shorter towards the poles, so
    // they are scaled by the cosine of the latitude: at 60° they count half. Without this, ships
    // would linger on east-west stretches.
    return Math.hypot(lat - fromLat, (long - fromLong) * Math.cos((lat * Math.PI) / 180));
  });
  // With segments of length 3 and 1, a progress of 0.875 gives a distance of 3.5. The loop takes
  // off 3 for the first segment and ends halfway along the second.
  let remainingDistance = progress * lengths.reduce((sum, length) => sum + length, 0);
  for (const [index, length] of lengths.entries()) {
    const [lat, long] = waypoints[index] as Position;
    const [nextLat, nextLong] = waypoints[index + 1] as Position;
    if (remainingDistance <= length) {
      // Two equal waypoints give a length of 0; `length &&` then returns 0 instead of dividing 0
      // by 0.
      const part = length && remainingDistance / length;
      return [lat + (nextLat - lat) * part, long + (nextLong - long) * part];
    }
    remainingDistance -= length;
  }
  // Reached when rounding leaves a tiny remainder after the last segment, so the ship is at its
  // destination.
  return waypoints.at(-1) as Position;
}

const formatLocalTime = (moment: number) => toWallClock(moment).replace("T", " ");

interface ShipStatus {
  code: string;
  name: string;
  position: Position;
  speed: number;
  last: Port;
  departed: number;
  next: Port;
  arrives: number;
  celsius: number;
}

/**
 * The order of the ports carries meaning: the port left behind comes first with its departure, the
 * next one second with its arrival. Measured values are sent as strings, and the wind is the same
 * for all ships.
 */
const toShipStatusResponse = ({ code, name, position, speed, last, departed, next, arrives, celsius }: ShipStatus) => ({
  CompanyCode: FLEET_CODE.charAt(0),
  FidelioCode: code,
  ShipName: name,
  NauticalInfo: {
    Position: { Latitude: { Value: position[0].toFixed(4) }, Longitude: { Value: position[1].toFixed(4) } },
    Speed: { Value: String(speed) },
  },
  CruiseInfo: {
    Ports: [
      { Id: last.id, Name: last.name, DepartureTimeLT: formatLocalTime(departed) },
      { Id: next.id, Name: next.name, ArrivalTimeLT: formatLocalTime(arrives) },
    ],
  },
  MeteoInfo: {
    WindSpeed: { Value: "12" },
    WindDirection: { Value: "230" },
    Temperature: { Value: String(celsius), Unit: "Celsius" },
  },
});

function getOwnShipStatus(world: World) {
  const now = getShipTime(world);
  const route = getLegs(world);
  // Takes the latest leg that has begun, which relies on the legs being in chronological order.
  // Before the first departure it falls back to the first leg.
  const leg = route.filter(({ departs }) => departs <= now).at(-1) ?? route[0];
  if (!leg) return [];
  // Clamping keeps the ship at the pier before departure and after arrival. On a leg from 17:00 to
  // 07:00, midnight gives 7 / 14 = 0.5.
  const progress = Math.min(Math.max((now - leg.departs) / (leg.arrives - leg.departs), 0), 1);
  return toShipStatusResponse({
    ...SHIP,
    position: getPositionAlongRoute([leg.from.position, ...leg.lane, leg.to.position], progress),
    speed: progress > 0 && progress < 1 ? 18.4 : 0,
    last: leg.from,
    departed: leg.departs,
    next: leg.to,
    arrives: leg.arrives,
    celsius: 14,
  });
}

/** Routes of the other ships. Each ship sails back and forth between two ports and takes a day for each direction. */
const OTHER_SHIP_ROUTES: { ports: [Port, Port]; lane: Position[]; celsius: number }[] = [
  {
    ports: [createPort("USMIA", "Miami", [25.77, -80.1]), createPort("JMOCJ", "Ocho Rios", [18.42, -77.1])],
    lane: [
      [23.4, -79.2],
      [22.3, -77.2],
      [21.3, -75.0],
      [20.2, -73.9],
      [19.4, -74.9],
    ],
    celsius: 29,
  },
  {
    ports: [createPort("ESBCN", "Barcelona", [41.35, 2.2]), createPort("ITCIV", "Civitavecchia", [42.1, 11.75])],
    lane: [
      [41.3, 7.0],
      [41.3, 9.2],
    ],
    celsius: 24,
  },
  {
    ports: [createPort("SESTO", "Stockholm", [59.33, 18.3]), createPort("EETLL", "Tallinn", [59.47, 24.76])],
    lane: [
      [59.4, 19.3],
      [59.6, 22.9],
    ],
    celsius: 16,
  },
  {
    ports: [createPort("GRPIR", "Piraeus", [37.93, 23.6]), createPort("GRJTR", "Santorini", [36.4, 25.4])],
    lane: [
      [37.5, 23.8],
      [37.2, 24.6],
    ],
    celsius: 27,
  },
  {
    ports: [createPort("NZAKL", "Auckland", [-36.83, 174.8]), createPort("NZTRG", "Tauranga", [-37.63, 176.2])],
    lane: [
      [-36.4, 175.1],
      [-36.35, 175.8],
      [-37.0, 176.3],
    ],
    celsius: 18,
  },
  {
    ports: [createPort("NOBGO", "Bergen", [60.4, 5.2]), createPort("NOGNR", "Geiranger", [62.1, 7.1])],
    lane: [
      [60.9, 4.6],
      [62.0, 4.9],
      [62.5, 5.6],
    ],
    celsius: 13,
  },
];

/**
 * Has to stay a function declaration: OTHER_SHIP_ROUTES calls it further up while the module
 * loads, which works only because declarations are hoisted.
 */
function createPort(id: string, name: string, position: Position): Port {
  return { id, name, position };
}

const DAY_MS = 24 * HOUR_MS;
/**
 * Shorter than a day, so that each ship lies in port for the last three hours before it turns
 * back.
 */
const PASSAGE_MS = 21 * HOUR_MS;

function getOtherShipStatus(
  now: number,
  { code, name }: Ship,
  { ports, lane, celsius }: (typeof OTHER_SHIP_ROUTES)[number],
) {
  // Midnight on the ship's clock. At 10:30 the progress is 10.5 / 21 = 0.5; from 21:00 on it is 1.
  const departed = Math.floor(now / DAY_MS) * DAY_MS;
  const arrives = departed + PASSAGE_MS;
  const dayNumber = departed / DAY_MS;
  // Alternating by day number keeps the voyage continuous: an even day ends in the second port,
  // and the odd day after it starts there.
  const isReturnTrip = dayNumber % 2 === 1;
  const [last, next] = isReturnTrip ? ([ports[1], ports[0]] as const) : ports;
  // reverse() works in place, so the lane is copied first. Otherwise each call on a return day
  // would flip the shared route.
  const waypoints = [last.position, ...(isReturnTrip ? [...lane].reverse() : lane), next.position];
  const progress = Math.min((now - departed) / (arrives - departed), 1);
  return toShipStatusResponse({
    code,
    name,
    position: getPositionAlongRoute(waypoints, progress),
    speed: progress < 1 ? 17.2 : 0,
    last,
    departed,
    next,
    arrives,
    celsius,
  });
}

/** Returns the position and voyage of each of the brand's ships. */
export const getFleetStatus = (world: World) => ({
  Content: [
    getOwnShipStatus(world),
    SHIPS.slice(1).flatMap((ship, index) => {
      // Ships are matched with routes by position, after passing over the first entry of SHIPS,
      // whose place the own ship takes. A ship beyond the last route is left out.
      const passage = OTHER_SHIP_ROUTES[index];
      return passage ? [getOtherShipStatus(getShipTime(world), ship, passage)] : [];
    }),
  ].flat(),
});
