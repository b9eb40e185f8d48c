import { DateTime } from "luxon";
import type { CruiseBooking } from "#state/shapes/account";

interface Timing {
  from?: string;
  days?: number;
  date?: string;
  time?: string;
}

const MOMENT = "MMM d, yyyy, h:mm a";

/** When a guide opens: its day counted from the voyage and, with a voyage, the moment on the device's clock. */
export function scheduleTiming({ from, days = 0, date, time = "" }: Timing, booking?: CruiseBooking | null): string[] {
  if (from === "DATE") return [DateTime.fromISO(`${date}T${time}`).toFormat(MOMENT)];
  const counted = `${days} (${DateTime.fromISO(time).toFormat("h:mm a")})`;
  if (!booking) return [counted];
  const day = from === "EMBARKATION" ? booking.sailDate : booking.disembarkationDate;
  return [counted, DateTime.fromISO(`${day}T${time}`).plus({ days }).toFormat(MOMENT)];
}
