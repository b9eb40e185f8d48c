import type { DateTime } from "luxon";

/** The days whose events are fetched: today's and, from the evening on, tomorrow's too. */
export function eventsWindow(now: DateTime) {
  const last = now.hour >= 18 ? now.plus({ days: 1 }) : now;
  return { fromDate: now.toFormat("yyyyMMdd"), toDate: last.toFormat("yyyyMMdd") };
}
