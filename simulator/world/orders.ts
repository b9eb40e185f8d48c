/*
 * Handles orders at the venues, from the question of what is available to the bill and the
 * progress of each order. Availability compares the ship's clock with menu hours and item limits;
 * prices ignore the time and depend on the item ids alone. Accepted orders go into one list per
 * world, shared by all guests. Their status is worked out from the elapsed time whenever they are
 * read, so no timer is needed and moving the world's clock moves the orders along.
 */
import { createId } from "./schedule";
import { VENUES, type VenueItem } from "./venues";
import { getShipTime, getUtcTime, memoizePerWorld, type World } from "./World";

const MINUTE_MS = 60_000;

/** Returns the local time on the ship, e.g. "10:30". */
const getShipClockTime = (world: World) => new Date(getShipTime(world)).toISOString().slice(11, 16);

/**
 * Falls back to an empty list for an unknown venue, so callers can filter and search without a
 * check of their own.
 */
const getMenus = (key: string) => VENUES.find((venue) => venue.key === key)?.menus ?? [];

/**
 * Plain string comparison is enough because both sides are zero-padded "HH:MM" times. At 11:00
 * sharp, a menu that ends at 11:00 is closed and one that starts then is open.
 */
function getOpenMenus(world: World, key: string) {
  const now = getShipClockTime(world);
  return getMenus(key).filter(({ startTime, endTime }) => startTime <= now && now < endTime);
}

export const isVenueOpen = (world: World, key: string) => getOpenMenus(world, key).length > 0;

/**
 * The latest clock time is "23:59", so the default "24:00" means that the item doesn't run out.
 */
const isItemAvailable = (world: World, { lastsUntil = "24:00" }: VenueItem) => getShipClockTime(world) < lastsUntil;

/** Returns the venues, items and services, and whether each of them is available now. */
export const getOrderToggles = (world: World) => [
  ...VENUES.map(({ key }) => ({ type: "venue", deptId: key, active: isVenueOpen(world, key) })),
  ...VENUES.flatMap(({ menus }) => menus.flatMap(({ items }) => items)).flatMap((item) => [
    { type: "item", id: item.id, active: isItemAvailable(world, item) },
    ...(item.addOns ?? []).flatMap(({ id, choices }) => [
      { type: "category", id, active: true },
      ...choices.map((choice) => ({ type: "addOn", id: choice.id, active: true })),
    ]),
  ]),
  { type: "service", id: "inRoomOrdering", active: true },
];

export interface OrderedItem {
  id: string;
  /**
   * Taken over from the order as it is; prices are looked up by `id`, not by name.
   */
  name: string;
  quantity: number;
  notes: string;
  addOns: { itemAddOnId: string; itemAddOnName: string }[];
}

/** Returns the ids of the ordered items that the venue isn't serving now. */
export function findUnavailableItemIds(world: World, key: string, items: readonly OrderedItem[]) {
  // An item has to pass two tests: its menu is open and its own `lastsUntil` hasn't come. A
  // breakfast item that lasts all day is therefore unavailable once the breakfast menu closes.
  const servedItems = getOpenMenus(world, key).flatMap((menu) => menu.items);
  return items
    .filter(({ id }) => !servedItems.some((item) => item.id === id && isItemAvailable(world, item)))
    .map(({ id }) => id);
}

/**
 * Unknown items and add-ons count as 0 instead of causing an error. If an id is on several menus
 * of the venue, the first match sets the price.
 */
export function getPriceInCents(key: string, ordered: readonly OrderedItem[]) {
  const servedItems = getMenus(key).flatMap((menu) => menu.items);
  return ordered.reduce((sum, { id, quantity, addOns }) => {
    const item = servedItems.find((candidate) => candidate.id === id);
    const choices = item?.addOns?.flatMap((category) => category.choices) ?? [];
    const prices = addOns.map((addOn) => choices.find((choice) => choice.id === addOn.itemAddOnId)?.price ?? 0);
    // Rounding before adding keeps the sum in whole cents: 1.15 * 100 is a little under 115 in
    // floating point.
    const cents = [item?.price ?? 0, ...prices].reduce((total, price) => total + Math.round(price * 100), 0);
    return sum + cents * quantity;
  }, 0);
}

const SERVICE_CHARGE_RATE = 0.18;

/** Returns the amount that appears on the guest's statement, including the service charge. */
export const getBillInCents = (key: string, ordered: readonly OrderedItem[]) =>
  ordered.reduce((sum, line) => {
    const item = getMenus(key)
      .flatMap((menu) => menu.items)
      .find(({ id }) => id === line.id);
    // The charge depends on the item's advisories, so one order can mix lines with and without it.
    // It applies to the add-ons as well: a line of 1250 cents becomes 1475.
    const serviceChargeRate = item?.advisories?.includes("service charge") ? SERVICE_CHARGE_RATE : 0;
    return sum + Math.round(getPriceInCents(key, [line]) * (1 + serviceChargeRate));
  }, 0);

interface Order {
  id: string;
  guest: string;
  deptId: string;
  items: readonly OrderedItem[];
  /**
   * Time of the order in milliseconds, from getUtcTime. The status and both response times are
   * derived from it.
   */
  since: number;
}

const getOrders = memoizePerWorld((): Order[] => []);

/**
 * Number of minutes after which an order reaches each status. Guests are assumed to pick up their order within 20
 * minutes.
 */
const ORDER_STAGES = [
  [0, "NEW"],
  [1, "PROCESSING"],
  [5, "READY"],
  [20, "COMPLETE"],
] as const;

/**
 * Sets the id and the time itself, and accepts the items without testing them against
 * findUnavailableItemIds.
 */
export function takeOrder(world: World, order: Omit<Order, "id" | "since">) {
  const newOrder = { ...order, id: createId(), since: getUtcTime(world) };
  getOrders(world).push(newOrder);
  return toOrderResponse(world, newOrder);
}

function toOrderResponse(world: World, { id, deptId, items, since }: Order) {
  const minutes = (getUtcTime(world) - since) / MINUTE_MS;
  // Picks the last stage that has been reached, so ORDER_STAGES must stay sorted by minutes. An
  // order that is twelve minutes old is READY. If the clock is set back to before the order, no
  // stage matches and the first one is used.
  const [reachedAfter, statusDesc] = ORDER_STAGES.filter(([after]) => after <= minutes).at(-1) ?? ORDER_STAGES[0];
  // `modified` is the moment when the current stage began, not the time of the request, so it
  // stays the same between two stages.
  const getTimeAfter = (passed: number) => new Date(since + passed * MINUTE_MS).toISOString();
  return {
    id,
    deptId,
    created: getTimeAfter(0),
    modified: getTimeAfter(reachedAfter),
    statusDesc,
    items: items.map(({ name, quantity, addOns, notes }) => ({ name, quantity, addOns, notes })),
  };
}

export const getGuestOrders = (world: World, guest: string) =>
  getOrders(world)
    .filter((order) => order.guest === guest)
    .map((order) => toOrderResponse(world, order));
