import type { DateTime } from "luxon";
import type { DiningDay, DiningSlot, Restaurant, RestaurantAvailability } from "#state/shapes/venues";

/** A time at which a table is free, by the ship's clock. */
export interface TimedSlot extends Omit<DiningSlot, "diningTime"> {
  diningTime: DateTime;
}
interface TimedDay extends Omit<DiningDay, "diningDate" | "diningAvailabilityList"> {
  diningDate: DateTime;
  diningAvailabilityList: TimedSlot[];
}
/** A restaurant's free tables; its days by ISO date. */
export interface TimedAvailability extends Omit<RestaurantAvailability, "diningDays"> {
  diningDays: Record<string, TimedDay>;
}

type Codes = Partial<Pick<Restaurant, "restaurantKey" | "additionalLocationCodes" | "secondaryFlowId" | "brendockId">>;

const isSame = (one: unknown, other: unknown) => one !== undefined && one !== null && one === other;

/** Whether these are the restaurant's tables: each of the operator's systems names it by another code. */
export function matchRestaurantAvailability(
  entry: Pick<TimedAvailability, "restaurantCode" | "restaurantId" | "eventCode" | "usingXDining"> & {
    diningDays: Record<string, { eventCode?: string }>;
  },
  { restaurant, userIsPreCruise }: { restaurant: Codes; userIsPreCruise: boolean },
) {
  const { restaurantKey, additionalLocationCodes = [], secondaryFlowId, brendockId } = restaurant;
  if (userIsPreCruise && entry.usingXDining) {
    return Object.values(entry.diningDays).some(({ eventCode = "" }) => additionalLocationCodes.includes(eventCode));
  }
  const isInShop =
    isSame(entry.restaurantCode, restaurantKey) ||
    isSame(entry.restaurantCode, brendockId) ||
    isSame(entry.restaurantId, secondaryFlowId);
  return (userIsPreCruise && isInShop) || additionalLocationCodes.includes(entry.eventCode ?? "");
}

/** Guests at the largest free table; none fits without one. */
export const largestTable = ({ xDiningCapacity = [] }: Pick<DiningSlot, "xDiningCapacity">) =>
  Math.max(...xDiningCapacity);

type Fits = (slot: TimedSlot, guestCount: number) => boolean;
const hasTable: Fits = (slot, guestCount) => guestCount <= largestTable(slot);
const hasSeats: Fits = ({ numberAvailable = 0, mealPeriod, available }, guestCount) =>
  guestCount <= numberAvailable && !!mealPeriod && available !== false;
/** As the shop counts before the voyage. */
const hasPlaces: Fits = ({ availablePlaces = 0, mealPeriod }, guestCount) =>
  guestCount <= availablePlaces && !!mealPeriod;

interface Asked {
  diningAvailabilityList?: readonly TimedSlot[];
  guestCount?: number;
  /** With `now`: the kitchen wants to know half an hour ahead. */
  isSailing?: boolean;
  now?: DateTime | null;
}
const isAheadOf = ({ isSailing, now }: Asked, { diningTime }: TimedSlot) =>
  !isSailing || !now || diningTime > now.plus({ minutes: 30 });

/** The times that the party may book. */
export const filterDiningSlotsForParty = ({
  diningAvailabilityList = [],
  guestCount = 1,
  xDiningEnabled,
  ...time
}: Asked & { xDiningEnabled?: boolean }) =>
  diningAvailabilityList.filter((slot) => {
    if (slot.isPreCruise && !xDiningEnabled) return hasPlaces(slot, guestCount);
    return (xDiningEnabled ? hasTable : hasSeats)(slot, guestCount) && isAheadOf(time, slot);
  });

/** The times that count for "Reservations Available". */
export const filterBookableDiningSlots = ({
  diningAvailabilityList = [],
  guestCount = 1,
  xDiningShipEnabled,
  userIsPreCruise,
  usingXDining = false,
  ...time
}: Asked & { xDiningShipEnabled?: boolean; userIsPreCruise?: boolean; usingXDining?: boolean }) =>
  diningAvailabilityList.filter((slot) => {
    if (userIsPreCruise) return (usingXDining ? hasTable : hasPlaces)(slot, guestCount);
    return (xDiningShipEnabled ? hasTable : hasSeats)(slot, guestCount) && isAheadOf(time, slot);
  });
