import { FLEET_CODE, SHIP, SHIPS } from "./brand";
import { toWallClock } from "./days";
import { itinerary, sailingOn } from "./voyages";
import { shipDay, shipTime, type World } from "./World";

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

/** The way between two ports that keeps clear of the land. */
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

/** From port to port; while it lies in one, the ship is at the end of a leg. */
function legs(world: World): Leg[] {
  const sailing = sailingOn(world, shipDay(world)) ?? "current";
  const stops = itinerary(world, sailing).filter(({ portCode, shipDay }) => shipDay && portCode !== "ATS");
  return stops.slice(1).flatMap((stop, index) => {
    const last = stops[index];
    const from = PORTS[last?.portCode ?? ""];
    const to = PORTS[stop.portCode];
    if (!from || !to || from === to || !last?.departureTime || !stop.arrivalTime) return [];
    const lane = SEA_LANES[`${last.portCode}-${stop.portCode}`] ?? [];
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

/** Where a ship is that has done this share of the way. */
function along(way: Position[], share: number): Position {
  const lengths = way.slice(1).map(([lat, long], index) => {
    const [fromLat, fromLong] = way[index] as Position;
    return Math.hypot(lat - fromLat, (long - fromLong) * Math.cos((lat * Math.PI) / 180));
  });
  let left = share * lengths.reduce((sum, length) => sum + length, 0);
  for (const [index, length] of lengths.entries()) {
    const [lat, long] = way[index] as Position;
    const [nextLat, nextLong] = way[index + 1] as Position;
    if (left <= length) {
      const part = length && left / length;
      return [lat + (nextLat - lat) * part, long + (nextLong - long) * part];
    }
    left -= length;
  }
  return way.at(-1) as Position;
}

const localTime = (moment: number) => toWallClock(moment).replace("T", " ");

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

const status = ({ code, name, position, speed, last, departed, next, arrives, celsius }: ShipStatus) => ({
  CompanyCode: FLEET_CODE.charAt(0),
  FidelioCode: code,
  ShipName: name,
  NauticalInfo: {
    Position: { Latitude: { Value: position[0].toFixed(4) }, Longitude: { Value: position[1].toFixed(4) } },
    Speed: { Value: String(speed) },
  },
  CruiseInfo: {
    Ports: [
      { Id: last.id, Name: last.name, DepartureTimeLT: localTime(departed) },
      { Id: next.id, Name: next.name, ArrivalTimeLT: localTime(arrives) },
    ],
  },
  MeteoInfo: {
    WindSpeed: { Value: "12" },
    WindDirection: { Value: "230" },
    Temperature: { Value: String(celsius), Unit: "Celsius" },
  },
});

function ownShip(world: World) {
  const now = shipTime(world);
  const route = legs(world);
  const leg = route.filter(({ departs }) => departs <= now).at(-1) ?? route[0];
  if (!leg) return [];
  const share = Math.min(Math.max((now - leg.departs) / (leg.arrives - leg.departs), 0), 1);
  return status({
    ...SHIP,
    position: along([leg.from.position, ...leg.lane, leg.to.position], share),
    speed: share > 0 && share < 1 ? 18.4 : 0,
    last: leg.from,
    departed: leg.departs,
    next: leg.to,
    arrives: leg.arrives,
    celsius: 14,
  });
}

/** The other ships go to and fro, a day each way. */
const PASSAGES: { ports: [Port, Port]; lane: Position[]; celsius: number }[] = [
  {
    ports: [port("USMIA", "Miami", [25.77, -80.1]), port("JMOCJ", "Ocho Rios", [18.42, -77.1])],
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
    ports: [port("ESBCN", "Barcelona", [41.35, 2.2]), port("ITCIV", "Civitavecchia", [42.1, 11.75])],
    lane: [
      [41.3, 7.0],
      [41.3, 9.2],
    ],
    celsius: 24,
  },
  {
    ports: [port("SESTO", "Stockholm", [59.33, 18.3]), port("EETLL", "Tallinn", [59.47, 24.76])],
    lane: [
      [59.4, 19.3],
      [59.6, 22.9],
    ],
    celsius: 16,
  },
  {
    ports: [port("GRPIR", "Piraeus", [37.93, 23.6]), port("GRJTR", "Santorini", [36.4, 25.4])],
    lane: [
      [37.5, 23.8],
      [37.2, 24.6],
    ],
    celsius: 27,
  },
  {
    ports: [port("NZAKL", "Auckland", [-36.83, 174.8]), port("NZTRG", "Tauranga", [-37.63, 176.2])],
    lane: [
      [-36.4, 175.1],
      [-36.35, 175.8],
      [-37.0, 176.3],
    ],
    celsius: 18,
  },
  {
    ports: [port("NOBGO", "Bergen", [60.4, 5.2]), port("NOGNR", "Geiranger", [62.1, 7.1])],
    lane: [
      [60.9, 4.6],
      [62.0, 4.9],
      [62.5, 5.6],
    ],
    celsius: 13,
  },
];

function port(id: string, name: string, position: Position): Port {
  return { id, name, position };
}

const DAY_MS = 24 * HOUR_MS;

function otherShip(
  now: number,
  [code, name]: (typeof SHIPS)[number],
  { ports, lane, celsius }: (typeof PASSAGES)[number],
) {
  const departed = Math.floor(now / DAY_MS) * DAY_MS;
  const arrives = departed + 21 * HOUR_MS;
  const isBack = (departed / DAY_MS) % 2 === 1;
  const [last, next] = isBack ? ([ports[1], ports[0]] as const) : ports;
  const way = [last.position, ...(isBack ? [...lane].reverse() : lane), next.position];
  const share = Math.min((now - departed) / (arrives - departed), 1);
  return status({
    code,
    name,
    position: along(way, share),
    speed: share < 1 ? 17.2 : 0,
    last,
    departed,
    next,
    arrives,
    celsius,
  });
}

/** Every ship of the brand: where it is, what lies behind and before it. */
export const fleetStatus = (world: World) => ({
  Content: [
    ownShip(world),
    SHIPS.slice(1).flatMap((ship, index) => {
      const passage = PASSAGES[index];
      return passage ? [otherShip(shipTime(world), ship, passage)] : [];
    }),
  ].flat(),
});
