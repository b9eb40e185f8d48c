import { DateTime } from "luxon";

/**
 * The operator's time zone. It determines the 72-hour deadline before a cruise, wherever the ship and the guest are.
 */
const OFFICE_TIME_ZONE = "America/Los_Angeles";
const CUTOFF_HOURS = 72;
const SAIL_DATE_CUTOFF_HOUR = 10;

/**
 * Returns midnight on the sail date in the operator's time zone. Uses the UTC offset at `officeTime`, even if the
 * clocks change before the sail date.
 */
const getSailDateStart = (sailDate: string | undefined, officeTime: DateTime) =>
  DateTime.fromISO(`${sailDate}T00:00:00${officeTime.toFormat("ZZ")}`, { zone: OFFICE_TIME_ZONE });

/**
 * Whether the rules for late excursion bookings apply. They apply in the last 72 hours before the sail date, and on the
 * sail date until 10:00 ship time. `shipDateTime` contains the ship's local time as if it were UTC, and is also
 * compared as UTC.
 */
export function isInShorexCutoff(sailDate: string | undefined, shipDateTime: DateTime | null) {
  if (!shipDateTime) return false;
  const officeTime = shipDateTime.setZone(OFFICE_TIME_ZONE);
  const sailDateStart = getSailDateStart(sailDate, officeTime);
  if (sailDateStart.minus({ hours: CUTOFF_HOURS }) <= officeTime && officeTime < sailDateStart) return true;
  return sailDateStart.toISODate() === officeTime.toISODate() && shipDateTime.hour < SAIL_DATE_CUTOFF_HOUR;
}

/**
 * Whether the guest can still make and cancel bookings before the voyage. The deadline is 72 hours before the sail
 * date.
 */
export function isBeforeShorexCutoff(sailDate: string | undefined, shipTimeMillis?: number) {
  if (!sailDate || !shipTimeMillis) return false;
  const now = DateTime.fromMillis(shipTimeMillis, { zone: OFFICE_TIME_ZONE });
  return now < getSailDateStart(sailDate, now).minus({ hours: CUTOFF_HOURS });
}
