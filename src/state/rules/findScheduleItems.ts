import type { ScheduleItemType } from "#core/kinds";
import type { ScheduleDay, ScheduleItem } from "../types/account";

/**
 * Returns the ids of an item's guests. Each type of item stores them in a different field. In some fields, each guest
 * id is followed by the item's id, e.g. "7001:42".
 */
const getGuestIds = ({ bookedUsers, passengers, users, guestItemId }: ScheduleItem) =>
  [bookedUsers, passengers, users, guestItemId].flatMap((ids) => ids ?? []).map((id) => Number.parseInt(id, 10));

/**
 * Finds the schedule items that satisfy `isMatch` and include all the given guests. Lists in `days` may be missing,
 * because the server may send null instead of an empty list.
 */
export const findScheduleItems = (
  days: readonly ScheduleDay[],
  guestIds: readonly string[],
  isMatch: (item: ScheduleItem, type: ScheduleItemType) => boolean,
) =>
  days
    .flatMap(({ schedule = [] }) => schedule)
    .flatMap(({ type, data = [] }) => data.filter((item) => isMatch(item, type)))
    .filter((item) => {
      const guests = getGuestIds(item);
      return guestIds.every((id) => guests.includes(Number(id)));
    });

/** Returns the first item that `findScheduleItems` finds. */
export const findScheduleItem = (...search: Parameters<typeof findScheduleItems>) => findScheduleItems(...search)[0];
