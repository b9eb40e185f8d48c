import { DateTime } from "luxon";

/** The operator counts the last 72 hours before a cruise in this zone, wherever ship and guest are. */
const OFFICE_TIME_ZONE = "America/Los_Angeles";

/** 00:00 of the sail date in the office, with the offset that holds there at `moment`. */
const getSailDateStart = (sailDate: string | undefined, officeTime: DateTime) =>
  DateTime.fromISO(`${sailDate}T00:00:00${officeTime.toFormat("ZZ")}`, { zone: OFFICE_TIME_ZONE });

/**
 * The last 72 hours before the sail date, and the sail date until 10:00 on the ship: excursions are then searched and
 * booked within the cut-off. The ship's wall clock counts here as if it were an instant.
 */
export function isInShorexCutoff(sailDate: string | undefined, shipDateTime: DateTime | null) {
  if (!shipDateTime) return false;
  const officeTime = shipDateTime.setZone(OFFICE_TIME_ZONE);
  const sailDateStart = getSailDateStart(sailDate, officeTime);
  if (sailDateStart.minus({ hours: 72 }) <= officeTime && officeTime < sailDateStart) return true;
  return sailDateStart.toISODate() === officeTime.toISODate() && shipDateTime.hour < 10;
}

/** Whether a pre-cruise guest may still book and cancel: until 72 hours before the sail date. */
export function isBeforeShorexCutoff(sailDate: string | undefined, shipTimeMillis?: number) {
  if (!sailDate || !shipTimeMillis) return false;
  const now = DateTime.fromMillis(shipTimeMillis, { zone: OFFICE_TIME_ZONE });
  return now < getSailDateStart(sailDate, now).minus({ hours: 72 });
}
