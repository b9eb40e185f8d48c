/*
 * Decides what the venues serve at the ship's present time, prices orders and follows them until
 * they are complete. Menus and items come from VENUES and are only read; the one thing kept per
 * world is the list of orders. An order's status isn't stored but derived from its age on each
 * request. Opening hours follow the ship's clock, while the age of orders is measured with
 * worldTime.
 */
import { newNumber } from "./schedule";
import { VENUES, type VenueItem } from "./venues";
import { perWorld, shipTime, type World, worldTime } from "./World";

const MINUTE_MS = 60_000;

/** "10:30" on the ship's clock. */
const clock = (world: World) => new Date(shipTime(world)).toISOString().slice(11, 16);

/**
 * An unknown key gives an empty list, so such a venue counts as closed and its items cost nothing.
 */
const menusOf = (key: string) => VENUES.find((venue) => venue.key === key)?.menus ?? [];

/**
 * Compares "HH:MM" strings, which sort like times as long as hours have two digits. The start is
 * included and the end isn't: a menu from 11:00 to 14:00 is open at 13:59 and closed at 14:00. The
 * start has to be the earlier of the two for a menu to match.
 */
function openMenus(world: World, key: string) {
  const now = clock(world);
  return menusOf(key).filter(({ startTime, endTime }) => startTime <= now && now < endTime);
}

export const isOpen = (world: World, key: string) => openMenus(world, key).length > 0;

/**
 * "24:00" sorts after any clock time, so an item without `lastsUntil` is left all day.
 */
const isLeft = (world: World, { lastsUntil = "24:00" }: VenueItem) => clock(world) < lastsUntil;

/** What can be ordered at this moment. */
export const switches = (world: World) => [
  ...VENUES.map(({ key }) => ({ type: "venue", deptId: key, active: isOpen(world, key) })),
  ...VENUES.flatMap(({ menus }) => menus.flatMap(({ items }) => items)).flatMap((item) => [
    { type: "item", id: item.id, active: isLeft(world, item) },
    ...(item.addOns ?? []).flatMap(({ id, choices }) => [
      { type: "category", id, active: true },
      ...choices.map((choice) => ({ type: "addOn", id: choice.id, active: true })),
    ]),
  ]),
  { type: "service", id: "inRoomOrdering", active: true },
];

export interface OrderedItem {
  id: string;
  name: string;
  quantity: number;
  notes: string;
  addOns: { itemAddOnId: string; itemAddOnName: string }[];
}

/** Those that the venue doesn't serve now. */
export function unavailableItems(world: World, key: string, items: readonly OrderedItem[]) {
  // Stricter than the item entries in `switches`, which look at `lastsUntil` alone: here the
  // item's menu has to be open as well.
  const served = openMenus(world, key).flatMap((menu) => menu.items);
  return items.filter(({ id }) => !served.some((item) => item.id === id && isLeft(world, item))).map(({ id }) => id);
}

/** In cents. */
export function priceOf(key: string, ordered: readonly OrderedItem[]) {
  // Takes all menus, open or not, so a price doesn't change when a menu closes.
  const served = menusOf(key).flatMap((menu) => menu.items);
  return ordered.reduce((sum, { id, quantity, addOns }) => {
    const item = served.find((candidate) => candidate.id === id);
    const choices = item?.addOns?.flatMap((category) => category.choices) ?? [];
    const prices = addOns.map((addOn) => choices.find((choice) => choice.id === addOn.itemAddOnId)?.price ?? 0);
    // Each price is rounded to cents by itself, as 4.35 * 100 gives slightly less than 435 in
    // floating point.
    const cents = [item?.price ?? 0, ...prices].reduce((total, price) => total + Math.round(price * 100), 0);
    // The quantity covers the add-ons too: 12.50 with an add-on of 1.25, ordered twice, makes
    // 2750.
    return sum + cents * quantity;
  }, 0);
}

const SERVICE_CHARGE = 0.18;

/** What stands on the statement, in cents. */
export const billOf = (key: string, ordered: readonly OrderedItem[]) =>
  ordered.reduce((sum, line) => {
    const item = menusOf(key)
      .flatMap((menu) => menu.items)
      .find(({ id }) => id === line.id);
    const extra = item?.advisories?.includes("service charge") ? SERVICE_CHARGE : 0;
    // Rounded line by line. Two lines of 103 cents with the charge make 122 + 122 = 244, while
    // their sum would round to 243.
    return sum + Math.round(priceOf(key, [line]) * (1 + extra));
  }, 0);

interface Order {
  id: string;
  guest: string;
  deptId: string;
  items: readonly OrderedItem[];
  since: number;
}

const ordersOf = perWorld((): Order[] => []);

/** Minutes after the order, and what it has come to. Who orders picks it up before long. */
const STAGES = [
  [0, "NEW"],
  [1, "PROCESSING"],
  [5, "READY"],
  [20, "COMPLETE"],
] as const;

/**
 * Doesn't check whether the items are available; `unavailableItems` answers that beforehand.
 */
export function takeOrder(world: World, order: Omit<Order, "id" | "since">) {
  const taken = { ...order, id: newNumber(), since: worldTime(world) };
  ordersOf(world).push(taken);
  return asOrder(world, taken);
}

function asOrder(world: World, { id, deptId, items, since }: Order) {
  const minutes = (worldTime(world) - since) / MINUTE_MS;
  // The stages have to be in ascending order, as the last one reached counts. After seven minutes
  // that is READY, and `modified` is five minutes after the order. The fallback covers a clock
  // that stands before `since`.
  const [reachedAfter, statusDesc] = STAGES.filter(([after]) => after <= minutes).at(-1) ?? STAGES[0];
  const timeAfter = (passed: number) => new Date(since + passed * MINUTE_MS).toISOString();
  return {
    id,
    deptId,
    created: timeAfter(0),
    modified: timeAfter(reachedAfter),
    statusDesc,
    items: items.map(({ name, quantity, addOns, notes }) => ({ name, quantity, addOns, notes })),
  };
}

export const venueOrdersOf = (world: World, guest: string) =>
  ordersOf(world)
    .filter((order) => order.guest === guest)
    .map((order) => asOrder(world, order));
