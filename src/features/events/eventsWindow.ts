import type { DateTime } from "luxon";

const toDateRange = (first: DateTime, last: DateTime) => ({
  fromDate: first.toFormat("yyyyMMdd"),
  toDate: last.toFormat("yyyyMMdd"),
});

/** Today and, from the evening on, tomorrow. */
export const getUpcomingDateRange = (now: DateTime) => toDateRange(now, now.hour >= 18 ? now.plus({ days: 1 }) : now);

interface VoyageDates {
  sailDate?: string;
  disembarkationDate?: string;
}

/** The whole voyage: by its itinerary or, before there is one, by the booking. Nothing while neither is known. */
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
