import type { ItineraryDay } from "#state/selectors/itinerary";

/** Day of the voyage that the guest can select in the planner. */
export interface SelectableDay {
  isoDate: string;
  location: string;
}

/** Returns one entry for each date, even if there are two ports on that day. */
export function toSelectableDays(itinerary: readonly ItineraryDay[]): SelectableDay[] {
  const days = new Map<string, SelectableDay>();
  for (const { date, dayDescription = "" } of itinerary) {
    const isoDate = date.toISODate();
    if (isoDate && !days.has(isoDate)) days.set(isoDate, { isoDate, location: dayDescription });
  }
  return [...days.values()];
}

/** Returns the index of the day with this date, or -1 if it isn't part of the voyage. */
export const findDayIndex = (days: readonly SelectableDay[], date: string | null) =>
  days.findIndex(({ isoDate }) => isoDate === date);
