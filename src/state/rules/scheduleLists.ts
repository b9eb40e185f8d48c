import { SCHEDULE_ITEM_TYPES } from "#core/kinds";
import type { ScheduleDay, ScheduleItem, UserSchedule } from "../shapes/account";

const { DINING, EVENT, SHOREX } = SCHEDULE_ITEM_TYPES;

export const appendScheduleEvent = (list: readonly ScheduleItem[], { payload }: { payload: ScheduleItem }) => [
  ...list,
  { ...payload, type: EVENT },
];

export const removeScheduleEvent = (list: readonly ScheduleItem[], { eventId }: { eventId?: string }) =>
  list.filter(({ event }) => event?.id !== eventId);

const keyOf = ({ id, idTourDprt, idBlockMgmt }: ScheduleItem) => id ?? idTourDprt ?? idBlockMgmt;

/** Adds a day's new reservations; those that are there stay as they are. */
export function mergeScheduleItems(lists: UserSchedule, groups: ScheduleDay["schedule"]): UserSchedule {
  const merged = [DINING, EVENT, SHOREX].flatMap((type) => {
    const group = groups.find((candidate) => candidate.type === type);
    if (!group) return [];
    const list = lists[type] ?? [];
    const keys = new Set(list.map(keyOf));
    const added = group.data.filter((item) => !keys.has(keyOf(item))).map((item) => ({ ...item, type }));
    return [[type, [...list, ...added]]];
  });
  return { ...lists, ...Object.fromEntries(merged) };
}
