import { findBooking } from "./people";
import { createId } from "./schedule";
import { getShipTime, memoizePerWorld, type World } from "./World";

/** Guests who are waiting for a table together. */
interface WaitingParty {
  id: string;
  restaurantKey: string;
  passengers: string[];
  /** Time when they joined the waitlist, in the ship's local time. */
  since: number;
  /** Minutes from `since` until a table is free. */
  wait: number;
}

const MINUTE_MS = 60_000;
const MINUTES_PER_PARTY = 15;
/** Number of minutes for which a free table is held for the guests. */
const TABLE_HOLD_MINUTES = 15;

/** At first, a family on board is third on the waitlist. */
const getWaitlist = memoizePerWorld((world): WaitingParty[] => [
  {
    id: createId(),
    restaurantKey: "SELVANTO",
    passengers: findBooking("QPT401")?.party.map(({ id }) => id) ?? [],
    since: getShipTime(world),
    wait: 45,
  },
]);

const getMinutesLeft = (world: World, { since, wait }: WaitingParty) =>
  Math.ceil(wait - (getShipTime(world) - since) / MINUTE_MS);

export const findWaitingParty = (world: World, id: string | undefined) =>
  getWaitlist(world).find((party) => party.id === id && getMinutesLeft(world, party) > -TABLE_HOLD_MINUTES);

/** Returns the party's position on the waitlist, which improves as the ship's clock moves on. */
export function getQueuePosition(world: World, party: WaitingParty) {
  const queueRemaining = Math.max(0, getMinutesLeft(world, party));
  return { queuePosition: Math.max(1, Math.ceil(queueRemaining / MINUTES_PER_PARTY)), queueRemaining };
}

export const joinWaitlist = (world: World, restaurantKey: string, passengers: string[]) => {
  const id = createId();
  getWaitlist(world).push({ id, restaurantKey, passengers, since: getShipTime(world), wait: 4 * MINUTES_PER_PARTY });
  return { bookingId: id, tableNumbers: [] };
};

export function leaveWaitlist(world: World, id: string | undefined) {
  const waitingParties = getWaitlist(world);
  const index = waitingParties.findIndex((party) => party.id === id);
  return index >= 0 && waitingParties.splice(index, 1).length > 0;
}

/** Returns the guest's waitlist entries, with the table numbers if a table is ready. */
export const getGuestWaitlist = (world: World, guest: string) =>
  getWaitlist(world)
    .filter((party) => party.passengers.includes(guest) && findWaitingParty(world, party.id))
    .map((party) => {
      const isReady = getMinutesLeft(world, party) <= 0;
      const { id, restaurantKey, passengers } = party;
      const tableNumbers = isReady ? ["12"] : [];
      const status = isReady ? "READY" : "WAITLIST";
      return { id, restaurantKey, passengers, status, tableNumbers, tableNumbersString: tableNumbers.join(", ") };
    });
