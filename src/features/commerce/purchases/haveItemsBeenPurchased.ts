import { parseIsoUtc } from "#core/time";
import { findScheduleItems } from "#state/rules/findScheduleItems";
import { parseGuestItemId } from "#state/rules/schedule";
import type { DiningItem, ScheduleDay, ScheduleItem } from "#state/types/account";
import type { CartDetails } from "#state/types/cart";
import { type CartEntry, getCartEntries } from "../cart/cartTotals";

/** Item that should appear in the guests' schedule after a purchase. */
export type ExpectedItem = { cartItemId?: string; guestIds: string[] } & (
  | { type: "SHOREX"; blockId?: string | number }
  | { type: "SPA"; name?: string; start?: string }
  | { type: "DINING"; restaurantId?: string | number; start?: string }
);

const isSameMoment = (one: string | undefined, other: string | undefined) =>
  parseIsoUtc(one).toMillis() === parseIsoUtc(other).toMillis();

/** Function that returns the shop's id for the restaurant in a schedule item. */
type GetRestaurantId = (item: DiningItem) => string | number | undefined;

function matchesExpectedItem(item: ScheduleItem, expected: ExpectedItem, getRestaurantId: GetRestaurantId) {
  switch (expected.type) {
    case "SHOREX":
      return String(item.idBlockMgmt ?? item.idTourDprt) === String(expected.blockId);
    case "SPA":
      return (
        item.name === expected.name &&
        isSameMoment(`${item.serviceDate?.slice(0, 10)}T${item.serviceTime}`, expected.start)
      );
    case "DINING":
      return (
        String(getRestaurantId(item)) === String(expected.restaurantId) &&
        isSameMoment(`${item.date?.slice(0, 10)}T${item.time}`, expected.start)
      );
  }
}

function toExpectedItem({ type, item }: CartEntry): ExpectedItem {
  // After a lost response, the guest may buy the same item again. The cart item's id distinguishes the two purchases.
  const common = { cartItemId: item.cartItemId, guestIds: [String(item.guestInfo?.id)] };
  switch (type) {
    case "shorex":
      return { type: "SHOREX", blockId: item.idBlockMgmt, ...common };
    case "dining":
      return { type: "DINING", restaurantId: item.restaurantId, start: item.serviceDate, ...common };
    case "spa":
      return { type: "SPA", name: item.name, start: item.serviceDate, ...common };
  }
}

/** Returns the items that should appear in the guests' schedule after these cart items are bought. */
export const getExpectedCartItems = (details: CartDetails, itemIds: readonly string[]) =>
  getCartEntries(details)
    .filter(({ item }) => itemIds.includes(item.cartItemId))
    .map(toExpectedItem);

const findMatchingScheduleItems = (
  expected: ExpectedItem,
  days: readonly ScheduleDay[],
  getRestaurantId: GetRestaurantId,
) =>
  findScheduleItems(
    days,
    expected.guestIds,
    (item, type) =>
      (type === expected.type || (type === "XDINING" && expected.type === "DINING")) &&
      matchesExpectedItem(item, expected, getRestaurantId),
  );

const isDiningItem = ({ type }: ExpectedItem) => type === "DINING";

/** Returns how many seats the guests have booked at the tables in `wanted`. */
export const countBookedSeats = (
  days: readonly ScheduleDay[],
  wanted: readonly ExpectedItem[],
  getRestaurantId: GetRestaurantId,
) =>
  wanted
    .filter(isDiningItem)
    .flatMap((table) => findMatchingScheduleItems(table, days, getRestaurantId))
    .reduce((seats, { totalGuests = 1 }) => seats + totalGuests, 0);

/**
 * Whether the guests' purchases contain all `wanted` items. Guests can add seats to a table that they have already
 * booked, so the number of seats must also be higher than `seatsBefore`.
 */
export const haveItemsBeenPurchased = (
  days: readonly ScheduleDay[],
  wanted: readonly ExpectedItem[],
  getRestaurantId: GetRestaurantId,
  seatsBefore: number,
) =>
  wanted.length > 0 &&
  wanted.every((expected) => findMatchingScheduleItems(expected, days, getRestaurantId).length > 0) &&
  (!wanted.some(isDiningItem) || countBookedSeats(days, wanted, getRestaurantId) > seatsBefore);

/** Whether the guests' schedule no longer contains any of the items. */
export const haveItemsBeenRefunded = (days: readonly ScheduleDay[], itemIds: readonly string[]) =>
  !days
    .flatMap(({ schedule = [] }) => schedule)
    .flatMap(({ data = [] }) => data)
    .flatMap(({ guestItemId }) => guestItemId ?? [])
    .some((entry) => itemIds.some((id) => id === parseGuestItemId(entry).itemId));
