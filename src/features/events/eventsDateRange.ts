import type { DateTime } from "luxon";

const toDateRange = (first: DateTime, last: DateTime) => ({
  fromDate: first.toFormat("yyyyMMdd"),
  toDate: last.toFormat("yyyyMMdd"),
});

const EVENING_HOUR = 18;

/** Returns a date range that covers today and, in the evening, also tomorrow. */
export const getUpcomingDateRange = (now: DateTime) =>
  toDateRange(now, now.hour >= EVENING_HOUR ? now.plus({ days: 1 }) : now);

interface VoyageDates {
  sailDate?: string;
  disembarkationDate?: string;
}

/**
 * Returns the first and last dates of the voyage. They come from the itinerary or, if it is missing or in the past,
 * from the booking.
 */
export function getVoyageDateRange(
  now: DateTime,
  itinerary: readonly { date: DateTime }[],
  booking: VoyageDates | null,
) {
  const first = itinerary[0]?.date;
  const last = itinerary.at(-1)?.date;
  if (first && last && last >= now.startOf("day")) return toDateRange(first, last);
  const { sailDate: fromDate, disembarkationDate: toDate } = booking ?? {};
  return fromDate && toDate ? { fromDate, toDate } : undefined;
}
