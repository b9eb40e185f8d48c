import { DateTime } from "luxon";
import type { CruiseBooking } from "#state/types/account";

interface GuideTiming {
  from?: string;
  days?: number;
  date?: string;
  time?: string;
}

const DATE_TIME_FORMAT = "MMM d, yyyy, h:mm a";

/**
 * Describes when a guided feature opens, e.g. `["-1 (6:00 PM)", "May 9, 2026, 6:00 PM"]`. The first string contains the
 * number of days from the start or end of the voyage. If there is a booking, the second string is the date. If the
 * feature has a fixed date, returns only that date.
 */
export function formatGuideTiming(
  { from, days = 0, date, time = "" }: GuideTiming,
  booking?: CruiseBooking | null,
): string[] {
  if (from === "DATE") return [DateTime.fromISO(`${date}T${time}`).toFormat(DATE_TIME_FORMAT)];
  const relativeTiming = `${days} (${DateTime.fromISO(time).toFormat("h:mm a")})`;
  if (!booking) return [relativeTiming];
  const day = from === "EMBARKATION" ? booking.sailDate : booking.disembarkationDate;
  return [relativeTiming, DateTime.fromISO(`${day}T${time}`).plus({ days }).toFormat(DATE_TIME_FORMAT)];
}
