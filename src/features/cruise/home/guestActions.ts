import type { DateTime } from "luxon";
import { atClockTime, parseDateUtc } from "#core/time";
import { type BookingDates, getDisembarkationDay } from "#state/rules/bookings";
import type { GuestAction, GuestActionBound } from "#state/types/content";

/**
 * Calculates when a menu item appears or disappears, based on the sail date or the disembarkation date. Without `time`,
 * uses the start of the sail date or the end of the disembarkation date.
 */
function getGuestActionBoundDate({ active, days = 0, time }: GuestActionBound, booking: BookingDates) {
  const isCountedFromSailDate = active?.toLowerCase() === "embarkation";
  const day = isCountedFromSailDate ? parseDateUtc(booking.sailDate) : getDisembarkationDay(booking);
  if (time) return atClockTime(day, time).plus({ days });
  return (isCountedFromSailDate ? day.startOf("day") : day.endOf("day")).plus({ days });
}

/** Returns the menu items that are active at the given time of the voyage. */
export const findActiveGuestActions = (actions: readonly GuestAction[], booking: BookingDates, now: DateTime) =>
  actions.flatMap((action) => {
    const on = { active: action.on?.active, date: getGuestActionBoundDate(action.on ?? {}, booking) };
    const off = { active: action.off?.active, date: getGuestActionBoundDate(action.off ?? {}, booking) };
    return on.date <= now && now < off.date ? [{ ...action, on, off }] : [];
  });
