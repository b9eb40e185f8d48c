import type { DateTime } from "luxon";
import { SCHEDULE_ITEM_TYPES, type ScheduleItemType } from "#core/kinds";
import { makeComparator } from "#core/sorting";
import { AT_YOUR_LEISURE_TIME, parseIsoUtc } from "#core/time";
import type { DiningItem, EventItem, PartyMember, ScheduleItem, UserSchedule } from "../types/account";
import type { Restaurant } from "../types/venues";
import { buildDiningBookingRecord, findRestaurantByCode, findRestaurantForScheduleItem } from "./dining";

type ParsedField = "startTime" | "endTime" | "time" | "timeDprt" | "guests" | "event";

/**
 * Item in the guest's schedule, in the format that the screens use. Times are `DateTime` objects in the ship's local
 * time.
 */
export interface Reservation extends Omit<ScheduleItem, ParsedField> {
  startTime?: DateTime;
  endTime?: DateTime;
  event?: Omit<NonNullable<ScheduleItem["event"]>, "startTime" | "endTime"> & {
    startTime?: DateTime;
    endTime?: DateTime;
  };
  time?: DateTime;
  /** Missing if guests can start the excursion at any time. */
  timeDprt?: DateTime;
  serviceDateTime?: DateTime | null;
  info?: Partial<Restaurant>;
  displayName?: string;
  /** Members of the party, or only their ids. */
  guests?: Partial<PartyMember>[] | string[];
  /** Whether the wallet can show the excursion's ticket. */
  linkToWallet?: boolean;
  /** Route that opens when the guest taps the item. */
  url?: string;
}

/** Whether the list contains `principal` or, without a `principal`, any member of the party. */
const isUserInList = (ids: readonly string[], party: readonly PartyMember[], principal?: string) =>
  principal ? ids.includes(principal) : party.some(({ userID }) => ids.includes(userID));

interface ScheduleGuests {
  party: PartyMember[];
  partyPrecruise: PartyMember[];
  principal?: string;
  currentUser?: PartyMember;
}

interface ScheduleContext extends ScheduleGuests {
  schedule: UserSchedule;
  restaurants: Record<string, Restaurant>;
}

/**
 * Whether an item with these guest ids belongs in the guest's schedule. Guests with a `principal`, e.g. on board, see
 * their own items. All others see the items of the whole party. Members of `partyPrecruise` always count. This list
 * stays in the state on board, so guests who used the app before the voyage still see what their party has booked.
 */
const isForGuest = ({ party, partyPrecruise, principal }: ScheduleGuests, ...idLists: (string[] | undefined)[]) => {
  const ids = idLists.flatMap((list) => list ?? []);
  return isUserInList(ids, party, principal) || isUserInList(ids, partyPrecruise);
};

/** Whether one of these guest ids belongs to a member of the party. */
const isForParty = ({ party, partyPrecruise }: ScheduleGuests, ...idLists: (string[] | undefined)[]) => {
  const ids = idLists.flatMap((list) => list ?? []);
  return isUserInList(ids, party) || isUserInList(ids, partyPrecruise);
};

const isVisibleScheduleItem = ({ time }: DiningItem) => time !== "00:00";
const parseOptionalTime = (text?: string) => (text ? parseIsoUtc(text) : undefined);

const parseEventTimes = (event: EventItem["event"]): Reservation["event"] =>
  event && { ...event, startTime: parseOptionalTime(event.startTime), endTime: parseOptionalTime(event.endTime) };

const toDiningRecords = (items: DiningItem[], findRestaurant: (item: DiningItem) => Partial<Restaurant>) =>
  items.filter(isVisibleScheduleItem).map((item) => buildDiningBookingRecord(item, findRestaurant(item)));

export function getDiningReservations({ schedule, restaurants, ...guests }: ScheduleContext) {
  const items = schedule.DINING.filter(({ passengers, guestItemId }) => isForGuest(guests, passengers, guestItemId));
  return toDiningRecords(items, (item) => findRestaurantForScheduleItem(restaurants, item));
}

export function getDiningEvents({ schedule, restaurants, ...guests }: ScheduleContext) {
  const items = schedule.DINING_EVENT.filter((item) => isForParty(guests, item.guests, item.guestItemId));
  return toDiningRecords(items, (item) => findRestaurantForScheduleItem(restaurants, item));
}

export function getXDiningReservations({ schedule, currentUser, restaurants }: ScheduleContext) {
  const items = schedule.XDINING.filter(({ users }) => currentUser && users?.includes(currentUser.userID));
  return toDiningRecords(items, (item) => findRestaurantByCode(restaurants, item.restaurantKey));
}

export function getXDiningEvents({ schedule, party, partyPrecruise }: ScheduleContext) {
  // The ticket shows the guest's key card and suite. Only `party` contains this data, so its members override those in
  // `partyPrecruise`.
  const members = [...new Map([...partyPrecruise, ...party].map((member) => [member.userID, member])).values()];
  const reservations = schedule.XDINING_EVENT.map((item) => ({
    ...item,
    startTime: parseIsoUtc(item.startTime),
    endTime: parseOptionalTime(item.endTime),
    event: parseEventTimes(item.event),
    guests: members
      .filter(({ userID }) => item.users?.includes(userID))
      .map(({ userID, firstName, lastName, cabin, onBoardCC }) => ({ userID, firstName, lastName, cabin, onBoardCC })),
  }));
  // The ship may have moved an event since the guest reserved the seats.
  return reservations.map((item) => ({ ...item, startTime: getUpdatedStartTime(item) ?? item.startTime }));
}

/**
 * Returns a saved event's current start time, because the ship may have moved the event. Cancelled events keep their
 * original time.
 */
export const getUpdatedStartTime = ({ event, startTime }: Pick<Reservation, "event" | "startTime">) =>
  event?.active === false ? startTime : (event?.startTime ?? startTime);

/** Whether the item belongs to the guest. The schedule also contains items for other guests in the same suite. */
export const isOwnScheduleItem = ({ users }: Pick<ScheduleItem, "users">, principal = "") =>
  !users || users.includes(principal);

export const getSavedEvents = ({ schedule, principal }: ScheduleContext) =>
  schedule.EVENT.filter((item) => isOwnScheduleItem(item, principal)).map((item) => ({
    ...item,
    startTime: parseOptionalTime(item.startTime),
    endTime: parseOptionalTime(item.endTime),
    event: parseEventTimes(item.event),
  }));

export const getExcursionReservations = (
  { schedule, ...guests }: Omit<ScheduleContext, "restaurants">,
  isSailing: boolean,
  today: DateTime | null,
) =>
  schedule.SHOREX.filter((item) => isForGuest(guests, item.bookedUsers, item.waitingUsers)).map((item) => {
    const departure: DateTime = parseIsoUtc(`${item.dateDprt}T${item.timeDprt}`);
    // Guests on the waitlist have no ticket yet.
    const hasTicket = !!item.bookedUsers?.length;
    return {
      ...item,
      timeDprt: departure.isValid && item.timeDprt !== AT_YOUR_LEISURE_TIME ? departure : undefined,
      ...(today && { linkToWallet: isSailing && hasTicket && parseIsoUtc(item.dateDprt) >= today }),
    };
  });

export const getSpaReservations = ({ schedule, ...guests }: ScheduleContext) =>
  schedule.SPA.filter((item) => isForGuest(guests, item.bookedUsers)).map((item) => ({
    ...item,
    serviceDateTime:
      item.serviceDate && item.serviceTime
        ? parseIsoUtc(`${parseIsoUtc(item.serviceDate).toISODate()}T${item.serviceTime}`)
        : null,
  }));

/**
 * Returns the id of an item in the guest's schedule. For excursions, this is the id of the departure. Gifts and spa
 * treatments have none.
 */
export const getScheduleItemId = (item: Pick<ScheduleItem, "id" | "idTourDprt" | "idBlockMgmt" | "requestId">) =>
  item.id ?? item.idTourDprt ?? item.idBlockMgmt ?? item.requestId;

/** Splits an entry of `guestItemId`, e.g. "7001:42" for item 42 of guest 7001. */
export function parseGuestItemId(entry: string) {
  const [guestId = "", itemId] = entry.split(":");
  return { guestId, itemId };
}

/** Returns the route of an item's details page. */
function getItineraryItemLink({ type, id, idBlockMgmt, idTourDprt, ...item }: Reservation) {
  // Prefer the key of the restaurant that was found, because the item may have a code from another system.
  const restaurantKey = item.info?.restaurantKey ?? item.restaurantKey;
  const departure = idBlockMgmt ?? idTourDprt;
  switch (type) {
    case SCHEDULE_ITEM_TYPES.DINING:
    case SCHEDULE_ITEM_TYPES.DINING_EVENT:
    case SCHEDULE_ITEM_TYPES.XDINING:
      return restaurantKey ? `/dining/${restaurantKey}` : "/diningAndDrinks";
    case SCHEDULE_ITEM_TYPES.XDINING_EVENT:
      return `/account/wallet/eventticket/${id}`;
    case SCHEDULE_ITEM_TYPES.SHOREX:
      return item.linkToWallet ? `/account/wallet/shorexticket/${departure}` : `/shorex/${departure}`;
    default:
      return undefined;
  }
}

const getEndOfDay = (isoDate?: string) => parseIsoUtc(isoDate).endOf("day");

interface ItineraryKeys {
  date: (item: Reservation) => string | null | undefined;
  time: (item: Reservation) => DateTime | null | undefined;
}

/** Functions that return the date and time by which "My Itinerary" sorts each type of item. */
const MY_ITINERARY_KEYS: Partial<Record<ScheduleItemType, ItineraryKeys>> = {
  SHOREX: { date: (item) => item.dateDprt, time: (item) => item.timeDprt ?? getEndOfDay(item.dateDprt) },
  EVENT: { date: (item) => item.startTime?.toISODate(), time: (item) => item.startTime },
  DINING_EVENT: { date: (item) => item.date, time: (item) => item.time },
  DINING: { date: (item) => item.date, time: (item) => item.time },
  XDINING: { date: (item) => item.date, time: (item) => item.time },
  XDINING_EVENT: { date: (item) => item.startTime?.toISODate(), time: (item) => item.startTime },
  SPA: { date: (item) => item.serviceDate, time: (item) => item.serviceDateTime },
  GIFT: { date: (item) => item.serviceDate, time: (item) => getEndOfDay(item.serviceDate) },
  TOUR_EVENT: { date: (item) => item.date, time: (item) => getEndOfDay(item.date) },
};

export const getReservationTime = (item: Reservation) =>
  item.type ? MY_ITINERARY_KEYS[item.type]?.time(item) : undefined;

/** Groups the items by ISO date and sorts them by time. Items with the same time keep their order. */
export function groupReservationsByDate(items: readonly Reservation[]) {
  const days: Record<string, Reservation[]> = {};
  for (const item of items) {
    const date = item.type && MY_ITINERARY_KEYS[item.type]?.date(item);
    if (!date) continue;
    days[date] ??= [];
    days[date].push({ ...item, url: getItineraryItemLink(item) });
  }
  for (const day of Object.values(days)) day.sort(makeComparator(getReservationTime));
  return days;
}
