import type { DateTime } from "luxon";
import { SCHEDULE_ITEM_TYPES, type ScheduleItemType } from "#core/kinds";
import { makeComparator } from "#core/sorting";
import { AT_YOUR_LEISURE, parseIsoUtc } from "#core/time";
import type { PartyMember, ScheduleDay, ScheduleItem, UserSchedule } from "../shapes/account";
import type { Restaurant } from "../shapes/venues";
import { buildDiningBookingRecord, findRestaurantByCode, findRestaurantForScheduleItem } from "./dining";

type Parsed = "startTime" | "endTime" | "time" | "timeDprt" | "guests" | "event";

/** An entry of the guest's schedule as screens read it, its times as date-times of the ship's clock. */
export interface Reservation extends Omit<ScheduleItem, Parsed> {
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

interface Guests {
  party: PartyMember[];
  partyPrecruise: PartyMember[];
  principal?: string;
  currentUser?: PartyMember;
}

interface ScheduleContext extends Guests {
  schedule: UserSchedule;
  restaurants: Record<string, Restaurant>;
}

/** A guest whom the ship knows counts alone; before the voyage the whole party does. */
const isForGuest = ({ party, partyPrecruise, principal }: Guests, ...ids: (string[] | undefined)[]) => {
  const all = ids.flatMap((list) => list ?? []);
  return isUserInList(all, party, principal) || isUserInList(all, partyPrecruise);
};

const isShown = ({ time }: ScheduleItem) => time !== "00:00";
const optionalTime = (text?: string) => (text ? parseIsoUtc(text) : undefined);

const withEventTimes = (event: ScheduleItem["event"]): Reservation["event"] =>
  event && { ...event, startTime: optionalTime(event.startTime), endTime: optionalTime(event.endTime) };

export function diningReservations({ schedule, restaurants, ...guests }: ScheduleContext) {
  const own = schedule.DINING.filter(({ passengers, guestItemId }) => isForGuest(guests, passengers, guestItemId));
  return own
    .filter(isShown)
    .map((item) => buildDiningBookingRecord(item, findRestaurantForScheduleItem(restaurants, item)));
}

export function diningEvents({ schedule, restaurants, ...context }: ScheduleContext) {
  const party = { ...context, principal: undefined };
  const own = schedule.DINING_EVENT.filter(({ guests, guestItemId }) => isForGuest(party, guests, guestItemId));
  return own
    .filter(isShown)
    .map((item) => buildDiningBookingRecord(item, findRestaurantForScheduleItem(restaurants, item)));
}

export function xDiningReservations({ schedule, currentUser, restaurants }: ScheduleContext) {
  const own = schedule.XDINING.filter(({ users }) => currentUser && users?.includes(currentUser.userID));
  return own
    .filter(isShown)
    .map((item) => buildDiningBookingRecord(item, findRestaurantByCode(restaurants, item.restaurantKey)));
}

export function xDiningEvents({ schedule, party, partyPrecruise }: ScheduleContext) {
  // Only on board a guest has the card and the suite that the ticket shows.
  const members = [...new Map([...partyPrecruise, ...party].map((member) => [member.userID, member])).values()];
  return schedule.XDINING_EVENT.map((item) => ({
    ...item,
    startTime: parseIsoUtc(item.startTime),
    endTime: optionalTime(item.endTime),
    event: withEventTimes(item.event),
    guests: members
      .filter(({ userID }) => item.users?.includes(userID))
      .map(({ userID, firstName, lastName, cabin, onBoardCC }) => ({ userID, firstName, lastName, cabin, onBoardCC })),
  }));
}

/** The ship may have moved an event since it was saved. One that is called off stays where it was. */
export const currentStart = ({ event, startTime }: Pick<Reservation, "event" | "startTime">) =>
  event?.active === false ? startTime : (event?.startTime ?? startTime);

/** The schedule also tells of what others in the suite have. */
export const isOwn = ({ users }: Pick<ScheduleItem, "users">, principal = "") => !users || users.includes(principal);

export const savedEvents = ({ schedule, principal }: ScheduleContext) =>
  schedule.EVENT.filter((item) => isOwn(item, principal)).map((item) => ({
    ...item,
    startTime: optionalTime(item.startTime),
    endTime: optionalTime(item.endTime),
    event: withEventTimes(item.event),
  }));

export const excursionReservations = (
  { schedule, ...guests }: Omit<ScheduleContext, "restaurants">,
  isSailing: boolean,
  today: DateTime | null,
) =>
  schedule.SHOREX.filter((item) => isForGuest(guests, item.bookedUsers, item.waitingUsers)).map((item) => {
    const start = parseIsoUtc(`${item.dateDprt}T${item.timeDprt || "00:00"}`);
    return {
      ...item,
      timeDprt: item.timeDprt && item.timeDprt !== AT_YOUR_LEISURE ? start : undefined,
      ...(today && { linkToWallet: isSailing && start >= today }),
    };
  });

export const spaReservations = ({ schedule, ...guests }: ScheduleContext) =>
  schedule.SPA.filter((item) => isForGuest(guests, item.bookedUsers)).map((item) => ({
    ...item,
    serviceDateTime:
      item.serviceDate && item.serviceTime
        ? parseIsoUtc(`${parseIsoUtc(item.serviceDate).toISODate()}T${item.serviceTime}`)
        : null,
  }));

/** For whom an entry is; each kind says it elsewhere, some with the item's id behind: "7001:42". */
const guestsOf = ({ bookedUsers, passengers, users, guestItemId }: ScheduleItem) =>
  [bookedUsers, passengers, users, guestItemId].flatMap((ids) => ids ?? []).map((id) => Number.parseInt(id, 10));

/** Of the days as the server sends them, the entries for which `isIt` holds and on which all these guests are. */
export const findEntries = (
  days: readonly ScheduleDay[],
  guestIds: readonly string[],
  isIt: (item: ScheduleItem, type: ScheduleItemType) => boolean,
) =>
  days
    .flatMap(({ schedule }) => schedule)
    .flatMap(({ type, data }) => data.filter((item) => isIt(item, type)))
    .filter((item) => {
      const guests = guestsOf(item);
      return guestIds.every((id) => guests.includes(Number(id)));
    });
export const findEntry = (...search: Parameters<typeof findEntries>) => findEntries(...search)[0];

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
export const timeOfReservation = (item: Reservation) =>
  (item.type && MY_ITINERARY_KEYS[item.type]?.time(item)) as DateTime | null | undefined;

/** All entries by ISO date, earliest first; at the same time the order of `items` stays. */
export function groupByDate(items: readonly Reservation[]) {
  const days: Record<string, Reservation[]> = {};
  for (const item of items) {
    const date = item.type && MY_ITINERARY_KEYS[item.type]?.date(item);
    if (!date) continue;
    days[date] ??= [];
    days[date].push({ ...item, url: getItineraryItemLink(item) });
  }
  for (const day of Object.values(days)) day.sort(makeComparator(timeOfReservation));
  return days;
}
