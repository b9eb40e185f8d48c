import { parseIsoUtc } from "#core/time";
import { findEntries } from "#state/rules/schedule";
import type { ScheduleDay, ScheduleItem } from "#state/shapes/account";
import type { CartDetails, CartGuest } from "#state/shapes/cart";
import { cartExcursions } from "./model/cartSums";

/** What a purchase was to bring into the guests' schedule. */
export type Expected = { cartItemId?: string; guestIds: string[] } & (
  | { type: "SHOREX"; blockId?: string | number }
  | { type: "SPA"; name?: string; start?: string }
  | { type: "DINING"; restaurantId?: string | number; start?: string }
);

const isSameMoment = (one: string | undefined, other: string | undefined) =>
  parseIsoUtc(one).toMillis() === parseIsoUtc(other).toMillis();

/** The shop's id of the restaurant of an entry. */
type RestaurantIdOf = (item: ScheduleItem) => string | number | undefined;

function matches(item: ScheduleItem, expected: Expected, restaurantIdOf: RestaurantIdOf) {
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
        String(restaurantIdOf(item)) === String(expected.restaurantId) &&
        isSameMoment(`${item.date?.slice(0, 10)}T${item.time}`, expected.start)
      );
  }
}

/** What lies in the cart under these ids, as it would be bought. */
export function expectedOfCart(details: CartDetails, itemIds: readonly string[]): Expected[] {
  const chosen = <Item extends { cartItemId: string }>(items: Item[] = []) =>
    items.filter(({ cartItemId }) => itemIds.includes(cartItemId));
  // By its id: what is put there anew, after a payment whose answer was lost, is another purchase.
  const common = ({ cartItemId, guestInfo }: { cartItemId: string; guestInfo?: CartGuest }) => ({
    cartItemId,
    guestIds: [String(guestInfo?.id)],
  });
  return [
    ...chosen(cartExcursions(details)).map((item) => ({
      type: "SHOREX" as const,
      blockId: item.idBlockMgmt,
      ...common(item),
    })),
    ...chosen(details.guestDiningItems).map((item) => ({
      type: "DINING" as const,
      restaurantId: item.restaurantId,
      start: item.serviceDate,
      ...common(item),
    })),
    ...chosen(details.guestSpaItems).map((item) => ({
      type: "SPA" as const,
      name: item.name,
      start: item.serviceDate,
      ...common(item),
    })),
  ];
}

const entriesOf = (expected: Expected, days: readonly ScheduleDay[], restaurantIdOf: RestaurantIdOf) =>
  findEntries(
    days,
    expected.guestIds,
    (item, type) =>
      (type === expected.type || (type === "XDINING" && expected.type === "DINING")) &&
      matches(item, expected, restaurantIdOf),
  );

const isTable = ({ type }: Expected) => type === "DINING";

/** How many seats there are at the tables among it. */
export const countSeats = (days: readonly ScheduleDay[], wanted: readonly Expected[], restaurantIdOf: RestaurantIdOf) =>
  wanted
    .filter(isTable)
    .flatMap((table) => entriesOf(table, days, restaurantIdOf))
    .reduce((seats, { totalGuests = 1 }) => seats + totalGuests, 0);

/**
 * Whether the purchases hold all of it, for all its guests. Who has seats at a table can buy more of them: there it takes
 * more than the `seatsBefore`.
 */
export const isBought = (
  days: readonly ScheduleDay[],
  wanted: readonly Expected[],
  restaurantIdOf: RestaurantIdOf,
  seatsBefore: number,
) =>
  wanted.length > 0 &&
  wanted.every((expected) => entriesOf(expected, days, restaurantIdOf).length > 0) &&
  (!wanted.some(isTable) || countSeats(days, wanted, restaurantIdOf) > seatsBefore);

/** Whether none of these places is booked any more. Each stands there behind its guest: "7001:42". */
export const isRefunded = (days: readonly ScheduleDay[], itemIds: readonly string[]) =>
  !days
    .flatMap(({ schedule }) => schedule)
    .flatMap(({ data }) => data)
    .some(({ guestItemId }) => guestItemId?.some((entry) => itemIds.includes(entry.split(":")[1] ?? "")));
