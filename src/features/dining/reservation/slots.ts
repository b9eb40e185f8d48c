import type { DateTime } from "luxon";
import type { DiningDay, DiningSlot, Restaurant, RestaurantAvailability } from "#state/types/venues";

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

type RestaurantCodes = Partial<
  Pick<Restaurant, "restaurantKey" | "additionalLocationCodes" | "secondaryFlowId" | "brendockId">
>;

const isSameCode = (one: unknown, other: unknown) => one !== undefined && one !== null && one === other;

/** Whether these are the restaurant's tables: each of the operator's systems names it by another code. */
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

/** Guests at the largest free table; none fits without one. */
export const getLargestTableSize = ({ xDiningCapacity = [] }: Pick<DiningSlot, "xDiningCapacity">) =>
  Math.max(...xDiningCapacity);

type SlotCheck = (slot: TimedSlot, guestCount: number) => boolean;
export const hasLargeEnoughTable: SlotCheck = (slot, guestCount) => guestCount <= getLargestTableSize(slot);
export const hasEnoughSeats: SlotCheck = ({ numberAvailable = 0, mealPeriod, available }, guestCount) =>
  guestCount <= numberAvailable && !!mealPeriod && available !== false;
/** As the shop counts before the voyage. */
const hasEnoughPreCruisePlaces: SlotCheck = ({ availablePlaces = 0, mealPeriod }, guestCount) =>
  guestCount <= availablePlaces && !!mealPeriod;

interface SlotQuery {
  diningAvailabilityList?: readonly TimedSlot[];
  guestCount?: number;
  isSailing?: boolean;
  now?: DateTime | null;
}
/** On board, the kitchen needs half an hour's notice. Before the voyage, `now` is null. */
const hasEnoughNotice = ({ diningTime }: TimedSlot, now?: DateTime | null) =>
  !now || diningTime > now.plus({ minutes: 30 });

/** The times that the party may book. */
export const filterDiningSlotsForParty = ({
  diningAvailabilityList = [],
  guestCount = 1,
  xDiningEnabled,
  isSailing,
  now,
}: SlotQuery & { xDiningEnabled?: boolean }) =>
  diningAvailabilityList.filter((slot) => {
    if (slot.isPreCruise && !xDiningEnabled) return hasEnoughPreCruisePlaces(slot, guestCount);
    const hasRoom = xDiningEnabled ? hasLargeEnoughTable : hasEnoughSeats;
    return hasRoom(slot, guestCount) && hasEnoughNotice(slot, isSailing ? now : null);
  });

/** The times that count for "Reservations Available". */
export const filterBookableDiningSlots = ({
  diningAvailabilityList = [],
  guestCount = 1,
  xDiningShipEnabled,
  userIsPreCruise,
  usingXDining = false,
  isSailing,
  now,
}: SlotQuery & { xDiningShipEnabled?: boolean; userIsPreCruise?: boolean; usingXDining?: boolean }) =>
  diningAvailabilityList.filter((slot) => {
    if (userIsPreCruise) return (usingXDining ? hasLargeEnoughTable : hasEnoughPreCruisePlaces)(slot, guestCount);
    const hasRoom = xDiningShipEnabled ? hasLargeEnoughTable : hasEnoughSeats;
    return hasRoom(slot, guestCount) && hasEnoughNotice(slot, isSailing ? now : null);
  });
