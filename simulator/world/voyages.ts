import { getShortShipName, SHIP } from "./brand";
import { addDays, toCompactDay } from "./days";
import type { Booking } from "./people";
import type { World } from "./World";

export type SailingName = keyof World["sailings"];

const voyageName = `7-Day ${getShortShipName(SHIP.name)} Passage`;

export const VOYAGES: Record<SailingName, { voyageId: string; voyageName: string }> = {
  past: { voyageId: "QP0409", voyageName },
  current: { voyageId: "QP0417", voyageName },
  next: { voyageId: "QP0451", voyageName },
};

const VOYAGE_NIGHTS = 7;

export const PORT_NAMES: Record<string, string> = {
  ANC: "Anchorage, Alaska",
  SEA: "Seattle, Washington",
  KTN: "Ketchikan, Alaska",
  JNU: "Juneau, Alaska",
  SIT: "Sitka, Alaska",
};

interface Stop {
  /** Number of days since the first day of the voyage. */
  day: number;
  portCode: string;
  /** Only for days at sea. For ports, the app shows the port's name. */
  description?: string;
  arrivalTime?: string;
  allAboardTime?: string;
  departureTime?: string;
}

const ROUTE: Stop[] = [
  { day: 0, portCode: "SEA", allAboardTime: "15:30", departureTime: "16:00" },
  { day: 1, portCode: "ATS", description: "At Sea" },
  { day: 2, portCode: "KTN", arrivalTime: "08:00", allAboardTime: "17:30", departureTime: "18:00" },
  { day: 3, portCode: "JNU", arrivalTime: "09:00", allAboardTime: "20:30", departureTime: "21:00" },
  { day: 4, portCode: "SIT", arrivalTime: "07:00", allAboardTime: "13:30", departureTime: "14:00" },
  { day: 4, portCode: "ATS", description: "Scenic Cruising" },
  { day: 5, portCode: "ATS", description: "At Sea" },
  { day: 6, portCode: "SEA", arrivalTime: "14:00" },
  { day: 7, portCode: "SEA" },
];

/** Guests on the next voyage spend the night before it in a hotel. */
const LAND_TOUR: Stop[] = [{ day: -1, portCode: "ANC" }];

export const getSailingDates = (world: World, sailing: SailingName) => {
  const first = world.sailings[sailing];
  return { first, last: addDays(first, VOYAGE_NIGHTS) };
};

/** Returns the date of a day of the voyage. The first day is day 1. */
export const getVoyageDate = (world: World, sailing: SailingName, day: number) =>
  addDays(world.sailings[sailing], day - 1);

/**
 * Returns the sailing that overlaps the days from `from` to `to`. If one sailing ends and another begins on the same
 * day, returns the new one.
 */
export const findSailingOn = (world: World, from: string, to = from) =>
  (["next", "current", "past"] as const).find((sailing) => {
    const { first, last } = getSailingDates(world, sailing);
    return first <= to && from <= last;
  });

export const getItinerary = (world: World, sailing: SailingName) =>
  [...(sailing === "next" ? LAND_TOUR : []), ...ROUTE].map(({ day, description, ...stop }, index) => ({
    id: `${VOYAGES[sailing].voyageId}-${index + 1}`,
    date: addDays(world.sailings[sailing], day),
    // The app shows this as the day's location.
    dayDescription: description ?? PORT_NAMES[stop.portCode],
    portDescription: description ?? PORT_NAMES[stop.portCode],
    atSea: stop.portCode === "ATS",
    shipDay: day >= 0,
    embarkDay: day === 0,
    disembarkDay: day === VOYAGE_NIGHTS,
    ...stop,
  }));

/** Returns a booking's entry in the guest's account. */
export const toBookingSummary = (world: World, { bookingNumber, sailing }: Booking) => {
  const { first, last } = getSailingDates(world, sailing);
  return {
    bookingNumber,
    shipCode: SHIP.code,
    shipName: SHIP.name,
    sailDate: toCompactDay(first),
    disembarkationDate: toCompactDay(last),
    itineraryEndDate: toCompactDay(last),
    ...VOYAGES[sailing],
  };
};
