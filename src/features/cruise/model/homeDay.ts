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

const toHomeDay = ({ atSea, dayDescription: location, shipDay, ...day }: ItineraryDay): HomeDayInfo => ({
  ...day,
  location,
  isAtSea: !!atSea,
  isLandTour: !shipDay,
});

/** Where the ship is now or goes next today: a port counts until the ship has left it. */
export function chooseHomeDay(days: readonly ItineraryDay[], now: DateTime | null): HomeDayInfo | undefined {
  if (!now) return undefined;
  const today = days.filter(({ date }) => date.hasSame(now, "day"));
  const current = today.find(({ departureTime }, index) => {
    const next = today[index + 1];
    if (!next || (departureTime && departureTime > now)) return true;
    return !departureTime && !!next.arrivalTime && next.arrivalTime > now;
  });
  return current && toHomeDay(current);
}

/** Whether the last planned day is behind the ship, which may come a night late. */
export const isBehind = (days: readonly ItineraryDay[], now: DateTime | null) =>
  !!now && days.every(({ date }) => date < now.startOf("day"));

/** Which day of the voyage it is, from 1; 0 on none of them. */
export const dayNumberOf = (days: readonly ItineraryDay[], date?: DateTime) =>
  [...new Set(days.map((day) => day.date.toISODate()))].indexOf(date?.toISODate() ?? "") + 1;

const BOARDING_STARTS_MIN = 180;
const BOARDING_ENDS_MIN = 90;

/** When guests may come on board; nothing once the ship has sailed, and on the `day` of a night ashore before. */
export function boardingWindow(
  sailDateTime: string | number | undefined,
  now: DateTime | null,
  day?: Pick<HomeDayInfo, "date">,
) {
  const sailing = sailDateTime ? toDateTime(sailDateTime) : undefined;
  if (!sailing?.isValid || (now && now > sailing) || (day && !day.date.hasSame(sailing, "day"))) return undefined;
  const before = (minutes: number) => sailing.minus({ minutes }).toFormat("h:mm a");
  return { date: sailing, from: before(BOARDING_STARTS_MIN), until: before(BOARDING_ENDS_MIN) };
}

const { DINING, DINING_EVENT, SHOREX, SPA, XDINING, XDINING_EVENT } = SCHEDULE_ITEM_TYPES;
const BOOKED: readonly (string | undefined)[] = [SHOREX, DINING_EVENT, DINING, XDINING, XDINING_EVENT, SPA];

/**
 * What comes first of what still takes place; of several at the same time what was booked. A land tour lasts all day, but
 * its flights that left before `cutoff` are over.
 */
export function nextActivityOf(items: readonly PlannerItem[], cutoff?: DateTime): PlannerItem | undefined {
  const timed = items.filter(({ startTime, event, isFlight }) => {
    if (!startTime?.isValid || event?.active === false) return false;
    return !isFlight || !cutoff || startTime >= cutoff;
  });
  const first = Math.min(...timed.map(({ startTime }) => Number(startTime)));
  const atOnce = timed.filter(({ startTime }) => Number(startTime) === first);
  return atOnce.find(({ type }) => BOOKED.includes(type)) ?? atOnce[0];
}
