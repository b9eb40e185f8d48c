import type { DateTime } from "luxon";
import { SCHEDULE_ITEM_TYPES, type ScheduleItemType } from "#core/kinds";
import { makeComparator } from "#core/sorting";
import { AT_YOUR_LEISURE_TIME, parseIsoUtc } from "#core/time";
import type { PartyMember, ScheduleDay, ScheduleItem, UserSchedule } from "../types/account";
import type { Restaurant } from "../types/venues";
import { buildDiningBookingRecord, findRestaurantByCode, findRestaurantForScheduleItem } from "./dining";

type ParsedField = "startTime" | "endTime" | "time" | "timeDprt" | "guests" | "event";

/** An entry of the guest's schedule as screens read it, its times as date-times of the ship's clock. */
export interface Reservation extends Omit<ScheduleItem, ParsedField> {
  startTime?: DateTime;
  endTime?: DateTime;
  event?: Omit<NonNullable<ScheduleItem["event"]>, "startTime" | "endTime"> & {
    startTime?: DateTime;
    endTime?: DateTime;
  };
  time?: DateTime;
  /** Not there for an excursion that begins when the guest likes. */
  timeDprt?: DateTime;
  serviceDateTime?: DateTime | null;
  /** The restaurant. */
  info?: Partial<Restaurant>;
  displayName?: string;
  /** Members of the party, or their ids. */
  guests?: Partial<PartyMember>[] | string[];
  /** The excursion's ticket can be shown. */
  linkToWallet?: boolean;
  /** Where a tap leads. */
  url?: string;
}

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

/** A guest whom the ship knows counts alone; before the voyage the whole party does. */
const isForGuest = ({ party, partyPrecruise, principal }: ScheduleGuests, ...ids: (string[] | undefined)[]) => {
  const allGuestIds = ids.flatMap((list) => list ?? []);
  return isUserInList(allGuestIds, party, principal) || isUserInList(allGuestIds, partyPrecruise);
};

const isVisibleScheduleItem = ({ time }: ScheduleItem) => time !== "00:00";
const parseOptionalTime = (text?: string) => (text ? parseIsoUtc(text) : undefined);

const parseEventTimes = (event: ScheduleItem["event"]): Reservation["event"] =>
  event && { ...event, startTime: parseOptionalTime(event.startTime), endTime: parseOptionalTime(event.endTime) };

export function diningReservations({ schedule, restaurants, ...guests }: ScheduleContext) {
  const ownItems = schedule.DINING.filter(({ passengers, guestItemId }) => isForGuest(guests, passengers, guestItemId));
  return ownItems
    .filter(isVisibleScheduleItem)
    .map((item) => buildDiningBookingRecord(item, findRestaurantForScheduleItem(restaurants, item)));
}

export function getDiningEvents({ schedule, restaurants, ...context }: ScheduleContext) {
  const party = { ...context, principal: undefined };
  const ownItems = schedule.DINING_EVENT.filter(({ guests, guestItemId }) => isForGuest(party, guests, guestItemId));
  return ownItems
    .filter(isVisibleScheduleItem)
    .map((item) => buildDiningBookingRecord(item, findRestaurantForScheduleItem(restaurants, item)));
}

export function getXDiningReservations({ schedule, currentUser, restaurants }: ScheduleContext) {
  const ownItems = schedule.XDINING.filter(({ users }) => currentUser && users?.includes(currentUser.userID));
  return ownItems
    .filter(isVisibleScheduleItem)
    .map((item) => buildDiningBookingRecord(item, findRestaurantByCode(restaurants, item.restaurantKey)));
}

export function getXDiningEvents({ schedule, party, partyPrecruise }: ScheduleContext) {
  // Only on board a guest has the card and the suite that the ticket shows.
  const members = [...new Map([...partyPrecruise, ...party].map((member) => [member.userID, member])).values()];
  return schedule.XDINING_EVENT.map((item) => ({
    ...item,
    startTime: parseIsoUtc(item.startTime),
    endTime: parseOptionalTime(item.endTime),
    event: parseEventTimes(item.event),
    guests: members
      .filter(({ userID }) => item.users?.includes(userID))
      .map(({ userID, firstName, lastName, cabin, onBoardCC }) => ({ userID, firstName, lastName, cabin, onBoardCC })),
  }));
}

/** The ship may have moved an event since it was saved. One that is called off stays where it was. */
export const getUpdatedStartTime = ({ event, startTime }: Pick<Reservation, "event" | "startTime">) =>
  event?.active === false ? startTime : (event?.startTime ?? startTime);

/** The schedule also tells of what others in the suite have. */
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
    const start = parseIsoUtc(`${item.dateDprt}T${item.timeDprt || "00:00"}`);
    return {
      ...item,
      timeDprt: item.timeDprt && item.timeDprt !== AT_YOUR_LEISURE_TIME ? start : undefined,
      ...(today && { linkToWallet: isSailing && start >= today }),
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

/** "7001:42" is item 42 of guest 7001. */
export function parseGuestItemId(entry: string) {
  const [guestId = "", itemId] = entry.split(":");
  return { guestId, itemId };
}

/** For whom an entry is; each kind says it elsewhere, some with the item's id behind: "7001:42". */
const getGuestIds = ({ bookedUsers, passengers, users, guestItemId }: ScheduleItem) =>
  [bookedUsers, passengers, users, guestItemId].flatMap((ids) => ids ?? []).map((id) => Number.parseInt(id, 10));

/** Of the days as the server sends them, the entries for which `isMatch` holds and on which all these guests are. */
export const findScheduleItems = (
  days: readonly ScheduleDay[],
  guestIds: readonly string[],
  isMatch: (item: ScheduleItem, type: ScheduleItemType) => boolean,
) =>
  days
    .flatMap(({ schedule }) => schedule)
    .flatMap(({ type, data }) => data.filter((item) => isMatch(item, type)))
    .filter((item) => {
      const guests = getGuestIds(item);
      return guestIds.every((id) => guests.includes(Number(id)));
    });
export const findScheduleItem = (...search: Parameters<typeof findScheduleItems>) => findScheduleItems(...search)[0];

/** The route of an entry's details. */
function getItineraryItemLink({ type, id, idBlockMgmt, idTourDprt, ...item }: Reservation) {
  // The schedule may name it by the code of another system.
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

const endOfDay = (isoDate?: string) => parseIsoUtc(isoDate).endOf("day");
/** Under which date each kind of entry stands, and at what time. */
const MY_ITINERARY_KEYS: Partial<
  Record<
    ScheduleItemType,
    { date: (item: Reservation) => string | null | undefined; time: (item: Reservation) => unknown }
  >
> = {
  SHOREX: { date: (item) => item.dateDprt, time: (item) => item.timeDprt ?? endOfDay(item.dateDprt) },
  EVENT: { date: (item) => item.startTime?.toISODate(), time: (item) => item.startTime },
  DINING_EVENT: { date: (item) => item.date, time: (item) => item.time },
  DINING: { date: (item) => item.date, time: (item) => item.time },
  XDINING: { date: (item) => item.date, time: (item) => item.time },
  XDINING_EVENT: { date: (item) => item.startTime?.toISODate(), time: (item) => item.startTime },
  SPA: { date: (item) => item.serviceDate, time: (item) => item.serviceDateTime },
  GIFT: { date: (item) => item.serviceDate, time: (item) => endOfDay(item.serviceDate) },
  TOUR_EVENT: { date: (item) => item.date, time: (item) => endOfDay(item.date) },
};
export const getReservationTime = (item: Reservation) =>
  (item.type && MY_ITINERARY_KEYS[item.type]?.time(item)) as DateTime | null | undefined;

/** All entries by ISO date, earliest first; at the same time the order of `items` stays. */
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
