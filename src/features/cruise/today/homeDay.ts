import type { DateTime } from "luxon";
import { SCHEDULE_ITEM_TYPES } from "#core/kinds";
import { toDateTime } from "#core/time";
import type { PlannerItem } from "#state/rules/plannerItems";
import type { ItineraryDay } from "#state/selectors/itinerary";

/** Itinerary entry, as shown on the home page. A day with several ports has one entry per port. */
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

/** Returns today's current or next port, or the last one if the ship has left them all. */
export function findCurrentDay(days: readonly ItineraryDay[], now: DateTime | null): HomeDayInfo | undefined {
  if (!now) return undefined;
  const today = days.filter(({ date }) => date.hasSame(now, "day"));
  const currentStop = today.find(({ departureTime }, index) => {
    const next = today[index + 1];
    // Without a departure time, the stop lasts until the ship arrives at the next port.
    const endTime = departureTime ?? next?.arrivalTime;
    return !next || (!!endTime && endTime > now);
  });
  return currentStop && toHomeDayInfo(currentStop);
}

/** Whether the whole itinerary is in the past. That can happen during a voyage if the ship is a day late. */
export const hasItineraryEnded = (days: readonly ItineraryDay[], now: DateTime | null) =>
  !!now && days.every(({ date }) => date < now.startOf("day"));

/** Returns the day number within the voyage, starting at 1, or 0 if the date is outside the voyage. */
export const getVoyageDayNumber = (days: readonly ItineraryDay[], date?: DateTime) =>
  [...new Set(days.map((day) => day.date.toISODate()))].indexOf(date?.toISODate() ?? "") + 1;

const BOARDING_START_MINUTES = 180;
const BOARDING_END_MINUTES = 90;

/** Returns the boarding time, or `undefined` if the ship has already sailed or doesn't sail on `day`. */
export function getBoardingWindow(
  sailDateTime: string | number | undefined,
  now: DateTime | null,
  day?: Pick<HomeDayInfo, "date">,
) {
  const sailingTime = sailDateTime ? toDateTime(sailDateTime) : undefined;
  if (!sailingTime?.isValid) return undefined;
  const hasSailed = !!now && now > sailingTime;
  const isOtherDay = !!day && !day.date.hasSame(sailingTime, "day");
  if (hasSailed || isOtherDay) return undefined;
  const formatTimeBefore = (minutes: number) => sailingTime.minus({ minutes }).toFormat("h:mm a");
  return {
    date: sailingTime,
    from: formatTimeBefore(BOARDING_START_MINUTES),
    until: formatTimeBefore(BOARDING_END_MINUTES),
  };
}

const { DINING, DINING_EVENT, SHOREX, SPA, XDINING, XDINING_EVENT } = SCHEDULE_ITEM_TYPES;
const BOOKED_ITEM_TYPES: readonly (string | undefined)[] = [SHOREX, DINING_EVENT, DINING, XDINING, XDINING_EVENT, SPA];

/**
 * Returns the next activity that isn't cancelled. If several activities start at the same time, prefers a booked one.
 * Leaves out flights that departed before `cutoff`.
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
