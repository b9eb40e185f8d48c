import type { DateTime } from "luxon";
import { atClockTime, parseDateUtc } from "#core/time";
import type { CruiseBooking } from "#state/shapes/account";
import type { GuestAction, GuestActionBound } from "#state/shapes/content";

type Voyage = Pick<CruiseBooking, "sailDate" | "disembarkationDate">;

/** Counted from the sail date or the disembarkation; without a time from the first day's start or the last day's end. */
function dateOfBound({ active, days = 0, time }: GuestActionBound, voyage: Voyage) {
  const isFromSailDate = active?.toLowerCase() === "embarkation";
  const day = parseDateUtc(isFromSailDate ? voyage.sailDate : voyage.disembarkationDate);
  if (time) return atClockTime(day, time).plus({ days });
  return (isFromSailDate ? day.startOf("day") : day.endOf("day")).plus({ days });
}

/** What the menu offers a guest with this voyage at this moment. */
export const guestActionsAt = (actions: readonly GuestAction[], voyage: Voyage, now: DateTime) =>
  actions.flatMap((action) => {
    const on = { active: action.on?.active, date: dateOfBound(action.on ?? {}, voyage) };
    const off = { active: action.off?.active, date: dateOfBound(action.off ?? {}, voyage) };
    return on.date <= now && now < off.date ? [{ ...action, on, off }] : [];
  });
