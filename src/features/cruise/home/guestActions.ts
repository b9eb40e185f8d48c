import type { DateTime } from "luxon";
import { atClockTime, parseDateUtc } from "#core/time";
import type { CruiseBooking } from "#state/types/account";
import type { GuestAction, GuestActionBound } from "#state/types/content";

type VoyageDates = Pick<CruiseBooking, "sailDate" | "disembarkationDate">;

/** Counted from the sail date or the disembarkation; without a time from the first day's start or the last day's end. */
function getGuestActionBoundDate({ active, days = 0, time }: GuestActionBound, voyage: VoyageDates) {
  const isCountedFromSailDate = active?.toLowerCase() === "embarkation";
  const day = parseDateUtc(isCountedFromSailDate ? voyage.sailDate : voyage.disembarkationDate);
  if (time) return atClockTime(day, time).plus({ days });
  return (isCountedFromSailDate ? day.startOf("day") : day.endOf("day")).plus({ days });
}

/** What the menu offers a guest with this voyage at this moment. */
export const findActiveGuestActions = (actions: readonly GuestAction[], voyage: VoyageDates, now: DateTime) =>
  actions.flatMap((action) => {
    const on = { active: action.on?.active, date: getGuestActionBoundDate(action.on ?? {}, voyage) };
    const off = { active: action.off?.active, date: getGuestActionBoundDate(action.off ?? {}, voyage) };
    return on.date <= now && now < off.date ? [{ ...action, on, off }] : [];
  });
