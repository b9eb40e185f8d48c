import type { DateTime } from "luxon";
import type { DiningDay, DiningSlot, Restaurant, RestaurantAvailability } from "#state/types/venues";

/** Available table. Its time is a `DateTime` in the ship's local time. */
export interface TimedSlot extends Omit<DiningSlot, "diningTime"> {
  diningTime: DateTime;
}
interface TimedDay extends Omit<DiningDay, "diningDate" | "diningAvailabilityList"> {
  diningDate: DateTime;
  diningAvailabilityList: TimedSlot[];
}
/** Available tables of a restaurant. The keys of `diningDays` are ISO dates. */
export interface TimedAvailability extends Omit<RestaurantAvailability, "diningDays"> {
  diningDays: Record<string, TimedDay>;
}

type RestaurantCodes = Partial<
  Pick<Restaurant, "restaurantKey" | "additionalLocationCodes" | "secondaryFlowId" | "brendockId">
>;

const isSameCode = (one: unknown, other: unknown) => one !== undefined && one !== null && one === other;

/**
 * Whether the entry contains this restaurant's tables. Each of the operator's systems has its own code for a
 * restaurant, so this function compares several codes.
 */
export function matchRestaurantAvailability(
  entry: Pick<TimedAvailability, "restaurantCode" | "restaurantId" | "eventCode" | "usingXDining"> & {
    diningDays: Record<string, { eventCode?: string }>;
  },
  { restaurant, userIsPreCruise }: { restaurant: RestaurantCodes; userIsPreCruise: boolean },
) {
  const { restaurantKey, additionalLocationCodes = [], secondaryFlowId, brendockId } = restaurant;
  if (userIsPreCruise && entry.usingXDining) {
    return Object.values(entry.diningDays).some(({ eventCode = "" }) => additionalLocationCodes.includes(eventCode));
  }
  const isInShop =
    isSameCode(entry.restaurantCode, restaurantKey) ||
    isSameCode(entry.restaurantCode, brendockId) ||
    isSameCode(entry.restaurantId, secondaryFlowId);
  return (userIsPreCruise && isInShop) || additionalLocationCodes.includes(entry.eventCode ?? "");
}

/** Returns the number of seats at the largest available table, or `-Infinity` if there is none. */
export const getLargestTableSize = ({ xDiningCapacity = [] }: Pick<DiningSlot, "xDiningCapacity">) =>
  Math.max(...xDiningCapacity);

type SlotCheck = (slot: TimedSlot, guestCount: number) => boolean;
export const hasLargeEnoughTable: SlotCheck = (slot, guestCount) => guestCount <= getLargestTableSize(slot);
export const hasEnoughSeats: SlotCheck = ({ numberAvailable = 0, mealPeriod, available }, guestCount) =>
  guestCount <= numberAvailable && !!mealPeriod && available !== false;
/** Whether enough seats are left for a booking before the voyage. */
const hasEnoughPreCruiseSeats: SlotCheck = ({ availablePlaces = 0, mealPeriod }, guestCount) =>
  guestCount <= availablePlaces && !!mealPeriod;

interface SlotQuery {
  diningAvailabilityList?: readonly TimedSlot[];
  guestCount?: number;
  isSailing?: boolean;
  now?: DateTime | null;
}
/**
 * Whether there is enough time left to book the table. On board, it must be booked more than half an hour in advance.
 * If `now` is missing, e.g. before the voyage, there is always enough time.
 */
const hasEnoughNotice = ({ diningTime }: TimedSlot, now?: DateTime | null) =>
  !now || diningTime > now.plus({ minutes: 30 });

/**
 * Returns the tables that the classic reservation form offers for this number of guests. The app passes neither `now`
 * nor `isSailing`, so the form also offers tables at times that have passed or are less than half an hour away. If the
 * ship rejects such a reservation, the form shows the reason.
 */
export const filterDiningSlotsForParty = ({
  diningAvailabilityList = [],
  guestCount = 1,
  xDiningEnabled,
  isSailing,
  now,
}: SlotQuery & {
  /** Whether the ship uses x-dining. */
  xDiningEnabled?: boolean;
}) =>
  diningAvailabilityList.filter((slot) => {
    if (slot.isPreCruise && !xDiningEnabled) return hasEnoughPreCruiseSeats(slot, guestCount);
    const hasRoom = xDiningEnabled ? hasLargeEnoughTable : hasEnoughSeats;
    return hasRoom(slot, guestCount) && hasEnoughNotice(slot, isSailing ? now : null);
  });

/**
 * Returns the tables that guests can still book. The app only shows "Reservations Available" for a restaurant, and the
 * button for reserving, if there are any. The reservation forms don't use this function.
 */
export const filterBookableDiningSlots = ({
  diningAvailabilityList = [],
  guestCount = 1,
  xDiningShipEnabled,
  userIsPreCruise,
  usingXDining = false,
  isSailing,
  now,
}: SlotQuery & {
  /** On board: whether the ship uses x-dining. */
  xDiningShipEnabled?: boolean;
  userIsPreCruise?: boolean;
  /** Before the voyage: whether this restaurant uses x-dining. */
  usingXDining?: boolean;
}) =>
  diningAvailabilityList.filter((slot) => {
    if (userIsPreCruise) return (usingXDining ? hasLargeEnoughTable : hasEnoughPreCruiseSeats)(slot, guestCount);
    const hasRoom = xDiningShipEnabled ? hasLargeEnoughTable : hasEnoughSeats;
    return hasRoom(slot, guestCount) && hasEnoughNotice(slot, isSailing ? now : null);
  });
