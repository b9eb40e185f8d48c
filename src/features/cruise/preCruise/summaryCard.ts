import { DateTime } from "luxon";
import { formatDateRange, parseDateUtc } from "#core/time";

/**
 * Parses a sail date. A date such as "20260401" is in ship time (represented as UTC), and an ISO date is in the phone's
 * time zone.
 */
function parseSailDate(text: string) {
  const date = text.length === 8 ? parseDateUtc(text) : DateTime.fromISO(text);
  return date.isValid ? date : undefined;
}

/** Returns the number of full days until the ship sails. */
export const getDaysToSailing = (sailDate: string, now: DateTime) =>
  Math.max(0, Math.floor(parseSailDate(sailDate)?.diff(now).as("days") ?? 0));

const CHECK_IN_CLOSES_DAYS_BEFORE = 3;

/** Returns the last day for check-in, e.g. "Mar 29, 2026". */
export function checkInDeadline(sailDate: string) {
  const sailing = parseSailDate(sailDate);
  return sailing ? formatDateRange(sailing.minus({ days: CHECK_IN_CLOSES_DAYS_BEFORE })) : "";
}
