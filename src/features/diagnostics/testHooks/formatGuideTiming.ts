import { DateTime } from "luxon";
import type { CruiseBooking } from "#state/types/account";

interface GuideTiming {
  from?: string;
  days?: number;
  date?: string;
  time?: string;
}

const DATE_TIME_FORMAT = "MMM d, yyyy, h:mm a";

/** When a guide opens: its day counted from the voyage and, with a voyage, the moment on the device's clock. */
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
