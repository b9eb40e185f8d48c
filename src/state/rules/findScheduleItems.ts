import type { ScheduleItemType } from "#core/kinds";
import type { ScheduleDay, ScheduleItem } from "../types/account";

/**
 * Returns the ids of the guests who take part in an item. Each type of item stores them in a different field, and in
 * some fields they are followed by the item's id, e.g. "7001:42".
 */
const getGuestIds = ({ bookedUsers, passengers, users, guestItemId }: ScheduleItem) =>
  [bookedUsers, passengers, users, guestItemId].flatMap((ids) => ids ?? []).map((id) => Number.parseInt(id, 10));

/** Returns the items in the server's schedule for which `isMatch` returns true and that include all these guests. */
export const findScheduleItems = (
  days: readonly ScheduleDay[],
  guestIds: readonly string[],
  isMatch: (item: ScheduleItem, type: ScheduleItemType) => boolean,
) =>
  days
    .flatMap(({ schedule }) => schedule)
    .flatMap(({ type, data }) => data.filter((item) => isMatch(item, type)))
    .filter((item) => {
      const guests = getGuestIds(item);
      return guestIds.every((id) => guests.includes(Number(id)));
    });

/** Returns the first entry that `findScheduleItems` finds. */
export const findScheduleItem = (...search: Parameters<typeof findScheduleItems>) => findScheduleItems(...search)[0];
