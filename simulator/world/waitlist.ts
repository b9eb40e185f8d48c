import { findBooking } from "./people";
import { newNumber } from "./schedule";
import { perWorld, shipTime, type World } from "./World";

/** A party that waits for a table in the main restaurants. */
interface Waiting {
  id: string;
  restaurantKey: string;
  passengers: string[];
  /** On the ship's clock. */
  since: number;
  /** Minutes until there is a table. */
  wait: number;
}

const MINUTE_MS = 60_000;
const MINUTES_FOR_EACH = 15;
/** So long a table is held. */
const HELD_MINUTES = 15;

/** On board a family is third in line already. */
const waitingOf = perWorld((world): Waiting[] => [
  {
    id: newNumber(),
    restaurantKey: "SELVANTO",
    passengers: findBooking("QPT401")?.party.map(({ id }) => id) ?? [],
    since: shipTime(world),
    wait: 45,
  },
]);

const minutesLeft = (world: World, { since, wait }: Waiting) => Math.ceil(wait - (shipTime(world) - since) / MINUTE_MS);

export const findWaiting = (world: World, id: string | undefined) =>
  waitingOf(world).find((party) => party.id === id && minutesLeft(world, party) > -HELD_MINUTES);

/** The line moves on with the ship's clock. */
export function placeInLine(world: World, party: Waiting) {
  const queueRemaining = Math.max(0, minutesLeft(world, party));
  return { queuePosition: Math.max(1, Math.ceil(queueRemaining / MINUTES_FOR_EACH)), queueRemaining };
}

export const joinLine = (world: World, restaurantKey: string, passengers: string[]) => {
  const id = newNumber();
  waitingOf(world).push({ id, restaurantKey, passengers, since: shipTime(world), wait: 4 * MINUTES_FOR_EACH });
  return { bookingId: id, tableNumbers: [] };
};

export function leaveLine(world: World, id: string | undefined) {
  const line = waitingOf(world);
  const index = line.findIndex((party) => party.id === id);
  return index >= 0 && line.splice(index, 1).length > 0;
}

/** The tables that a guest waits for or can go to now. */
export const waitingFor = (world: World, guest: string) =>
  waitingOf(world)
    .filter((party) => party.passengers.includes(guest) && findWaiting(world, party.id))
    .map((party) => {
      const isReady = minutesLeft(world, party) <= 0;
      const { id, restaurantKey, passengers } = party;
      const tableNumbers = isReady ? ["12"] : [];
      const status = isReady ? "READY" : "WAITLIST";
      return { id, restaurantKey, passengers, status, tableNumbers, tableNumbersString: tableNumbers.join(", ") };
    });
