import type { DateTime } from "luxon";
import { SCHEDULE_ITEM_TYPES } from "#core/kinds";
import { toDateTime } from "#core/time";
import type { PlannerItem } from "#state/rules/plannerItems";
import type { ItineraryDay } from "#state/selectors/itinerary";

/** A day of the voyage, or one of its ports when it has several, as the home page shows it. */
export interface HomeDayInfo extends Pick<ItineraryDay, "id" | "date" | "portCode" | "embarkDay"> {
  location?: string;
  isAtSea: boolean;
  isLandTour: boolean;
  allAboardTime: DateTime | null;
}

const toHomeDayInfo = ({ atSea, dayDescription: location, shipDay, ...day }: ItineraryDay): HomeDayInfo => ({
  ...day,
  location,
  isAtSea: !!atSea,
  isLandTour: !shipDay,
});

/** Where the ship is now or goes next today: a port counts until the ship has left it. */
export function findCurrentDay(days: readonly ItineraryDay[], now: DateTime | null): HomeDayInfo | undefined {
  if (!now) return undefined;
  const today = days.filter(({ date }) => date.hasSame(now, "day"));
  const current = today.find(({ departureTime }, index) => {
    const next = today[index + 1];
    if (!next || (departureTime && departureTime > now)) return true;
    return !departureTime && !!next.arrivalTime && next.arrivalTime > now;
  });
  return current && toHomeDayInfo(current);
}

/** Whether the last planned day is behind the ship, which may come a night late. */
export const hasItineraryEnded = (days: readonly ItineraryDay[], now: DateTime | null) =>
  !!now && days.every(({ date }) => date < now.startOf("day"));

/** Which day of the voyage it is, from 1; 0 on none of them. */
export const getVoyageDayNumber = (days: readonly ItineraryDay[], date?: DateTime) =>
  [...new Set(days.map((day) => day.date.toISODate()))].indexOf(date?.toISODate() ?? "") + 1;

const BOARDING_START_MINUTES = 180;
const BOARDING_END_MINUTES = 90;

/** When guests may come on board; nothing once the ship has sailed, and on the `day` of a night ashore before. */
export function getBoardingWindow(
  sailDateTime: string | number | undefined,
  now: DateTime | null,
  day?: Pick<HomeDayInfo, "date">,
) {
  const sailingTime = sailDateTime ? toDateTime(sailDateTime) : undefined;
  if (!sailingTime?.isValid || (now && now > sailingTime) || (day && !day.date.hasSame(sailingTime, "day")))
    return undefined;
  const before = (minutes: number) => sailingTime.minus({ minutes }).toFormat("h:mm a");
  return { date: sailingTime, from: before(BOARDING_START_MINUTES), until: before(BOARDING_END_MINUTES) };
}

const { DINING, DINING_EVENT, SHOREX, SPA, XDINING, XDINING_EVENT } = SCHEDULE_ITEM_TYPES;
const BOOKED_ITEM_TYPES: readonly (string | undefined)[] = [SHOREX, DINING_EVENT, DINING, XDINING, XDINING_EVENT, SPA];

/**
 * What comes first of what still takes place; of several at the same time what was booked. A land tour lasts all day, but
 * its flights that left before `cutoff` are over.
 */
export function findNextActivity(items: readonly PlannerItem[], cutoff?: DateTime): PlannerItem | undefined {
  const upcomingItems = items.filter(({ startTime, event, isFlight }) => {
    if (!startTime?.isValid || event?.active === false) return false;
    return !isFlight || !cutoff || startTime >= cutoff;
  });
  const earliestStart = Math.min(...upcomingItems.map(({ startTime }) => Number(startTime)));
  const earliestItems = upcomingItems.filter(({ startTime }) => Number(startTime) === earliestStart);
  return earliestItems.find(({ type }) => BOOKED_ITEM_TYPES.includes(type)) ?? earliestItems[0];
}
