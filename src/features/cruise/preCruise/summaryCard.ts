import { DateTime } from "luxon";
import { formatDateRange, parseDateUtc } from "#core/time";

/** "20260401" is a day of the ship's, read in UTC, an ISO date one of the device's. */
function parseSailDate(text: string) {
  const date = text.length === 8 ? parseDateUtc(text) : DateTime.fromISO(text);
  return date.isValid ? date : undefined;
}

/** Whole days until the ship sails. */
export const getDaysToSailing = (sailDate: string, now: DateTime) =>
  Math.max(0, Math.floor(parseSailDate(sailDate)?.diff(now).as("days") ?? 0));

const CHECK_IN_CLOSES_DAYS_BEFORE = 3;

/** The last day to check in: "Mar 29, 2026". */
export function checkInDeadline(sailDate: string) {
  const sailing = parseSailDate(sailDate);
  return sailing ? formatDateRange(sailing.minus({ days: CHECK_IN_CLOSES_DAYS_BEFORE })) : "";
}
