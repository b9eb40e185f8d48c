import { DateTime } from "luxon";
import { IN_ROOM_ORDERING_KEY, NOTIFICATION_TYPES, type NotificationType } from "#core/kinds";
import { joinKey } from "#core/text";
import { atClockTime, parseDateUtc, parseIsoUtc } from "#core/time";
import type { RootState } from "../RootState";
import type { InboxMessage } from "../types/chat";
import type { HomepageConfig, HoursEntry, OpeningHours } from "../types/content";
import type { VenueMenu } from "../types/venues";
import { selectVenues } from "./app";
import { createSelector, perArgumentCacheOptions } from "./createSelector";
import { selectSelectedItineraryDate } from "./itinerary";
import { selectShipDateTime, selectShipTimeZoneOffset } from "./ship";

export const selectAnchorPage = (state: RootState, root: string, id: string) =>
  state.app.pageCollection[joinKey(root, id)];

/** Activity chips for a page, or for all pages if `page` is undefined. The chips link to bookable activities. */
export const selectActivityChipsForPage = createSelector(
  [
    (state: RootState) => state.app.activityChipsConfig.activityChips,
    (_state: RootState, page?: string) => page?.toLowerCase(),
  ],
  (chips, page) => (page ? chips.filter((chip) => chip.page.toLowerCase() === page) : chips),
  perArgumentCacheOptions,
);

/** Sorts messages by delivery time, newest first. If a message has no delivery time, uses its creation time. */
function compareInboxMessages(a: InboxMessage, b: InboxMessage) {
  const timeA = a.deliverTime || a.created;
  const timeB = b.deliverTime || b.created;
  if (timeA && timeB) return timeB.localeCompare(timeA);
  console.warn('Error, "deliverTime" or "created" property not found at the moment to compare them in', a, b);
  return a.id.localeCompare(b.id);
}

/** The guest's messages, newest first. Hides messages until the ship's clock reaches their delivery time. */
export const selectInboxDisplayMessages = createSelector(
  [(state: RootState) => state.app.inbox.messages, selectShipTimeZoneOffset, selectShipDateTime],
  (messages, offset = 0, shipDateTime) => {
    const now = shipDateTime ?? DateTime.utc();
    return Object.values(messages)
      .sort(compareInboxMessages)
      .map((message) => {
        const { deliverTime, sentShipDateTime, created } = message;
        const displayTime =
          deliverTime || sentShipDateTime || parseIsoUtc(created).plus({ milliseconds: offset }).toISO() || "";
        return { ...message, displayTime };
      })
      .filter(({ displayTime }) => parseIsoUtc(displayTime) < now)
      .sort((a, b) => parseIsoUtc(b.displayTime).toMillis() - parseIsoUtc(a.displayTime).toMillis());
  },
);

/**
 * Types of inbox messages that are included in the unread count. Chats, orders and the dining queue are counted
 * elsewhere.
 */
const COUNTED_INBOX_KINDS: readonly NotificationType[] = [
  NOTIFICATION_TYPES.ANNOUNCEMENT,
  NOTIFICATION_TYPES.INVITATION,
  NOTIFICATION_TYPES.OFFER,
  NOTIFICATION_TYPES.REMINDER,
  NOTIFICATION_TYPES.SHIP,
  NOTIFICATION_TYPES.MESSAGE,
  NOTIFICATION_TYPES.MARKETING_OFFER,
  NOTIFICATION_TYPES.CREW_APPRECIATION,
  NOTIFICATION_TYPES.BOUNTIVA,
];
export const selectUnreadInboxCount = createSelector(
  [selectInboxDisplayMessages],
  (messages) =>
    messages.filter(({ read, type, shorex }) => !read && !shorex && !!type && COUNTED_INBOX_KINDS.includes(type))
      .length,
);

function isMenuOpenAt({ startTime, endTime }: VenueMenu, now: DateTime) {
  if (!startTime || !endTime) return false;
  return atClockTime(now, startTime) <= now && now < atClockTime(now, endTime);
}
/** Menus that are currently open for orders, by venue. */
export const selectVenueMenuHours = createSelector([selectVenues, selectShipDateTime], (venues, now) =>
  Object.fromEntries(
    Object.entries(venues).map(([key, { menus }]) => {
      const openNow = now ? menus.filter((menu) => isMenuOpenAt(menu, now)) : [];
      const openMenues = Object.fromEntries(openNow.map(({ id = "" }) => [id, id]));
      return [key, { isInMenuHours: openNow.length > 0, openMenues }];
    }),
  ),
);

/** Sections of the "At your service" page. Venues where guests can order now come first. */
export const selectAtYourServiceWithMenuAvailability = createSelector(
  [(state: RootState) => state.app.atYourServiceConfig, selectVenues, selectVenueMenuHours],
  (config, venues, hours) => {
    const isMenuAvailable = (link = "") => {
      const key = link.split("/").at(-1) ?? "";
      if (!venues[key]?.active) return false;
      return key === IN_ROOM_ORDERING_KEY || !!hours[key]?.isInMenuHours;
    };
    const addMenuAvailability = ({ items = [], ...section }: NonNullable<HomepageConfig["content"]>[number]) => ({
      ...section,
      items: items
        .map((item) => ({ ...item, isMenuAvailable: isMenuAvailable(item.link) }))
        .sort((a, b) => Number(b.isMenuAvailable) - Number(a.isMenuAvailable)),
    });
    return { ...config, content: config.content?.map(addMenuAvailability) };
  },
);

export const selectOpeningHoursCategories = createSelector(
  [(state: RootState) => state.app.openingHours],
  (entries) => [...new Set(entries.flatMap(({ data }) => data.category?.toLowerCase() ?? []))],
);

/** Returns the special opening hours for this day, or the usual ones if there are none. */
function getHoursForDay(day: DateTime | null, { overrideHours = [], defaultHours = [] }: OpeningHours["data"]) {
  const isOverrideForDay = ({ dates = [] }: HoursEntry) =>
    !!day && dates.some((date) => parseDateUtc(date, "yyyy-M-d").hasSame(day, "day"));
  const overrides = overrideHours.filter(isOverrideForDay);
  const hours = overrides.length ? overrides : defaultHours;
  return hours.filter(({ startTime, endTime, open24Hours }) => startTime || endTime || open24Hours);
}

type OpenVenue = OpeningHours["data"] & { venueName: string; selectedDateHours: HoursEntry[] };

/** Venues that are open on the selected day. Merges all entries for the same venue. */
export const selectOpeningHoursForSelectedDate = createSelector(
  [(state: RootState) => state.app.openingHours, selectSelectedItineraryDate],
  (entries, day) => {
    const venues = new Map<string, OpenVenue>();
    for (const { data, references } of entries) {
      const venueName = references?.[data.venue?.pathRef ?? ""]?.name ?? data.otherVenue;
      const hours = getHoursForDay(day, data);
      if (!venueName || !hours.length) continue;
      const venue = venues.get(venueName) ?? { ...data, venueName, selectedDateHours: [] };
      venues.set(venueName, { ...venue, selectedDateHours: [...venue.selectedDateHours, ...hours] });
    }
    return [...venues.values()];
  },
);
