import { parseIsoUtc } from "#core/time";
import { findScheduleItems } from "#state/rules/findScheduleItems";
import { parseGuestItemId } from "#state/rules/schedule";
import type { ScheduleDay, ScheduleItem } from "#state/types/account";
import type { CartDetails, CartGuest } from "#state/types/cart";
import { getCartExcursions } from "../cart/cartSums";

/** What a purchase was to bring into the guests' schedule. */
export type ExpectedItem = { cartItemId?: string; guestIds: string[] } & (
  | { type: "SHOREX"; blockId?: string | number }
  | { type: "SPA"; name?: string; start?: string }
  | { type: "DINING"; restaurantId?: string | number; start?: string }
);

const isSameMoment = (one: string | undefined, other: string | undefined) =>
  parseIsoUtc(one).toMillis() === parseIsoUtc(other).toMillis();

/** The shop's id of the restaurant of an entry. */
type GetRestaurantId = (item: ScheduleItem) => string | number | undefined;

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

/** What lies in the cart under these ids, as it would be bought. */
export function getExpectedCartItems(details: CartDetails, itemIds: readonly string[]): ExpectedItem[] {
  const filterByIds = <Item extends { cartItemId: string }>(items: Item[] = []) =>
    items.filter(({ cartItemId }) => itemIds.includes(cartItemId));
  // By its id: what is put there anew, after a payment whose answer was lost, is another purchase.
  const common = ({ cartItemId, guestInfo }: { cartItemId: string; guestInfo?: CartGuest }) => ({
    cartItemId,
    guestIds: [String(guestInfo?.id)],
  });
  return [
    ...filterByIds(getCartExcursions(details)).map((item) => ({
      type: "SHOREX" as const,
      blockId: item.idBlockMgmt,
      ...common(item),
    })),
    ...filterByIds(details.guestDiningItems).map((item) => ({
      type: "DINING" as const,
      restaurantId: item.restaurantId,
      start: item.serviceDate,
      ...common(item),
    })),
    ...filterByIds(details.guestSpaItems).map((item) => ({
      type: "SPA" as const,
      name: item.name,
      start: item.serviceDate,
      ...common(item),
    })),
  ];
}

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

/** How many seats there are at the tables among it. */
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
 * Whether the purchases hold all of it, for all its guests. Who has seats at a table can buy more of them: there it takes
 * more than the `seatsBefore`.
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

/** Whether none of the items is in the guests' schedule any more. */
export const haveItemsBeenRefunded = (days: readonly ScheduleDay[], itemIds: readonly string[]) =>
  !days
    .flatMap(({ schedule }) => schedule)
    .flatMap(({ data }) => data)
    .flatMap(({ guestItemId }) => guestItemId ?? [])
    .some((entry) => itemIds.some((id) => id === parseGuestItemId(entry).itemId));
