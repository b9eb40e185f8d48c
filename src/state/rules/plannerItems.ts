import type { DateTime } from "luxon";
import { intl } from "#brand/intl";
import { appMessages } from "#brand/messages/appMessages";
import { transportFlight, transportTransfer } from "#core/constants";
import { htmlToPlainText } from "#core/htmlToPlainText";
import { SCHEDULE_ITEM_TYPES } from "#core/kinds";
import { formatAgeIfNameShared, formatFullName, toTitleCase } from "#core/text";
import { AT_YOUR_LEISURE_TIME, parseDateUtc, parseIsoUtc } from "#core/time";
import type { PartyMember, TourEvent } from "../types/account";
import { getReservationTime, getUpdatedStartTime, type Reservation } from "./schedule";

/** Icon next to an item. */
type ActivityAvatarType =
  | "LOCAL_DINING"
  | "LAND_TOURS_BUS"
  | "LAND_TOURS_LODGE"
  | "LAND_TOURS_MOUNTAIN"
  | "LAND_TOURS_TRAIN"
  | "LAND_TOURS_TRAVEL"
  | "SHOREX"
  | "SPA";

/** Card in the planner, for an activity on the ship or an item in the guest's schedule. */
export interface PlannerItem {
  id?: string | number;
  type?: string;
  avatarType?: ActivityAvatarType;
  /** HTML */
  title?: string;
  startTime?: DateTime;
  /** Minutes */
  duration?: number;
  location?: string;
  /** HTML from the content service, or lines of plain text. */
  description?: string | readonly string[];
  bookedUsers?: readonly string[];
  /** Whether guests can start the excursion at any time. Such excursions are listed after items with a time. */
  isAtLeisure?: boolean;
  isLandTour?: boolean;
  isFlight?: boolean;
  /** Route of the item's details. */
  url?: string;

  // Only for activities on the ship:
  deck?: string;
  cost?: number;
  inhouseCode?: string;
  extraCost?: boolean;
  /** For saved events: the ship's current data about the event. */
  event?: Reservation["event"];
}

/** Splits HTML into lines of plain text. */
const splitHtmlIntoLines = (html?: string | null) =>
  (html ?? "")
    .split(/<br ?\/?>|<\/p>/)
    .map(htmlToPlainText)
    .filter(Boolean);

/** Returns the names of the guests with these ids, e.g. "Ms. Ada Lind, Bo Lind". */
export const formatGuestNames = (ids: readonly string[] | undefined, party: readonly PartyMember[]) =>
  party
    .filter(({ userID }) => ids?.includes(userID))
    .map((guest) => formatFullName(guest) + formatAgeIfNameShared(guest, party))
    .join(", ");

const toNonEmptyLines = (...texts: (string | false | undefined)[]) => texts.filter((text) => !!text) as string[];

const { formatMessage } = intl;

function describeShorexItem({ bookedUsers, waitingUsers, description }: Reservation, party: readonly PartyMember[]) {
  const confirmed = formatGuestNames(bookedUsers, party);
  const waitlisted = formatGuestNames(waitingUsers, party);
  return toNonEmptyLines(
    confirmed && formatMessage(appMessages.confirmedUsers, { users: confirmed }),
    waitlisted && formatMessage(appMessages.waitlistedUsers, { users: waitlisted }),
    ...splitHtmlIntoLines(description),
  );
}

function describeSpaItem({ bookedUsers, description }: Reservation, party: readonly PartyMember[]) {
  const names = formatGuestNames(bookedUsers, party);
  return toNonEmptyLines(names && `${formatMessage(appMessages.guest)}: ${names}`, ...splitHtmlIntoLines(description));
}

function describeDiningItem(item: Reservation) {
  const { type, mealPeriod, displayName, name, info, totalGuests, hostName = "", guestNames = [] } = item;
  if (type === SCHEDULE_ITEM_TYPES.DINING) {
    const meal = toTitleCase(mealPeriod?.toLowerCase());
    return toNonEmptyLines(
      meal && [meal, displayName && toTitleCase(displayName)].filter(Boolean).join(" - "),
      !!totalGuests && formatMessage(appMessages.diningReservationGuestCount, { guestCount: totalGuests }),
    );
  }
  if (type === SCHEDULE_ITEM_TYPES.DINING_EVENT) {
    const invitedGuestNames = guestNames.filter((guest) => guest !== hostName).map((guest) => toTitleCase(guest));
    return toNonEmptyLines(
      formatMessage(appMessages.hostedBy, { hostName: toTitleCase(hostName) }),
      formatMessage(appMessages.bookedFor, { guestNames: invitedGuestNames.join(", ") }),
    );
  }
  const location = info?.location;
  return toNonEmptyLines(
    !!location && formatMessage(appMessages.defaultEventDescShort, { location, title: displayName ?? name }),
  );
}

const describeFlightItem = ({ flightArrivalTime, flightAirlineReservation }: TourEvent) =>
  toNonEmptyLines(
    flightArrivalTime && formatMessage(appMessages.arrives, { time: flightArrivalTime }),
    flightAirlineReservation && formatMessage(appMessages.flightReservation, { reservation: flightAirlineReservation }),
    formatMessage(appMessages.flightDisclaimer),
  );

const TOUR_EVENT_AVATAR_TYPES: Record<string, ActivityAvatarType> = {
  FLIGHT: "LAND_TOURS_TRAVEL",
  AIR: "LAND_TOURS_TRAVEL",
  TRANSFER: "LAND_TOURS_BUS",
  HOTEL: "LAND_TOURS_LODGE",
  SHIP_ACTIVITY: "LAND_TOURS_MOUNTAIN",
};
const RAIL_TRANSFER_PATTERN = /^(Aldrevan|CRUISETRAIN:)/i;

/** Creates the card for one part of a land tour. Except for flights, the parts have no time of their own. */
function tourEventToPlannerItem(event: TourEvent, index: number, knowsTrains: boolean): PlannerItem | undefined {
  const { subType = "", name = "", description, date = "", portCode } = event;
  const isTrain = knowsTrains && subType === transportTransfer && RAIL_TRANSFER_PATTERN.test(name);
  const avatarType = isTrain ? "LAND_TOURS_TRAIN" : (TOUR_EVENT_AVATAR_TYPES[subType] ?? "LAND_TOURS_MOUNTAIN");
  // A day can contain the same transfer twice, so the id includes the index.
  const id = [date, portCode, index].join();
  const common = { type: SCHEDULE_ITEM_TYPES.TOUR_EVENT, id, avatarType, isLandTour: true };
  if (subType === transportFlight) {
    return {
      ...common,
      isFlight: true,
      title: description,
      startTime: parseDateUtc(`${event.flightDate} ${event.flightDepartureTime}`, "yyyy-MM-dd h:mm a"),
      // The airline and the flight number are missing until the flight has been booked.
      location: [event.flightCarrierName, event.flightNumber].filter(Boolean).join(" "),
      description: describeFlightItem(event),
    };
  }
  if (name.trim() === "*" || !(name || description)) return undefined;
  return {
    ...common,
    title: toTitleCase(name),
    startTime: parseIsoUtc(date),
    description: splitHtmlIntoLines(description),
  };
}

function reservationToPlannerItem(item: Reservation, party: readonly PartyMember[]): PlannerItem | undefined {
  const { type, url, duration, event } = item;
  switch (type) {
    case SCHEDULE_ITEM_TYPES.SHOREX: {
      const { meetingTime, dateDprt, timeDprt } = item;
      const hasMeetingTime = !!meetingTime && meetingTime !== AT_YOUR_LEISURE_TIME;
      return {
        type,
        url,
        avatarType: "SHOREX",
        id: item.idTourDprt,
        title: item.name,
        startTime: (hasMeetingTime ? parseIsoUtc(`${dateDprt}T${meetingTime}`) : getReservationTime(item)) ?? undefined,
        isAtLeisure: !hasMeetingTime && !timeDprt,
        duration: duration && duration * 60,
        location: item.meetingPoint,
        bookedUsers: item.bookedUsers ?? [],
        description: describeShorexItem(item, party),
      };
    }
    case SCHEDULE_ITEM_TYPES.DINING:
    case SCHEDULE_ITEM_TYPES.XDINING:
    case SCHEDULE_ITEM_TYPES.DINING_EVENT:
      return {
        type,
        url,
        avatarType: "LOCAL_DINING",
        id: item.id,
        title: item.displayName ?? item.name,
        startTime: item.time,
        location: item.info?.location,
        description: describeDiningItem(item),
      };
    case SCHEDULE_ITEM_TYPES.SPA:
      return {
        type,
        url,
        avatarType: "SPA",
        duration,
        id: item.serviceId,
        title: item.name,
        startTime: item.serviceDateTime ?? undefined,
        description: describeSpaItem(item, party),
      };
    case SCHEDULE_ITEM_TYPES.GIFT:
    case SCHEDULE_ITEM_TYPES.XDINING_EVENT:
      return undefined;
    default:
      return {
        ...item,
        // The ship may have changed the event since the guest saved it.
        title: event?.title ?? item.title,
        location: event?.location ?? item.location,
        deck: event?.deck ?? item.deck,
        startTime: getUpdatedStartTime(item),
        // Only the ship's copy of the event has these fields.
        duration: event?.duration ?? duration,
        inhouseCode: event?.inhouseCode,
      };
  }
}

interface PlannerItemOptions {
  /** Party whose names are shown on the cards. */
  party: readonly PartyMember[];
  /** Whether train transfers get their own icon. Only the newer planner has this icon. */
  knowsTrains?: boolean;
}

/**
 * Creates the planner's cards for items in the guest's schedule. Gifts and event tickets have no card, and land tours
 * have one card per part.
 */
export const toPlannerItems = (
  reservations: readonly Reservation[],
  { party, knowsTrains = false }: PlannerItemOptions,
) =>
  reservations
    .flatMap((item) =>
      item.type === SCHEDULE_ITEM_TYPES.TOUR_EVENT
        ? (item.tourEvents ?? []).map((event, index) => tourEventToPlannerItem(event, index, knowsTrains))
        : reservationToPlannerItem(item, party),
    )
    .filter((item) => !!item);
