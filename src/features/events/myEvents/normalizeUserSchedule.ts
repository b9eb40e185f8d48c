import { logAnalyticsEvent } from "#analytics/analyticsService";
import { SCHEDULE_ITEM_TYPES, type ScheduleItemType } from "#core/kinds";
import { logStore } from "#core/loggers";
import { parseIsoUtc } from "#core/time";
import { initialState } from "#state/initialState";
import type { ScheduleDay, ScheduleItem, UserSchedule } from "#state/types/account";

/** Restaurant for all hosted dinners. The server's response doesn't include it. */
const DINING_EVENT_RESTAURANT = "KELVO";

function normalizeScheduleItem(type: ScheduleItemType, item: ScheduleItem, guestIds: string[]): ScheduleItem {
  switch (type) {
    case SCHEDULE_ITEM_TYPES.DINING_EVENT:
      return {
        ...item,
        type,
        guests: guestIds,
        date: item.serviceDate,
        restaurantKey: DINING_EVENT_RESTAURANT,
        brendockId: DINING_EVENT_RESTAURANT,
      };
    case SCHEDULE_ITEM_TYPES.SHOREX:
      return { ...item, type, idTourDprt: item.idBlockMgmt || item.idTourDprt };
    case SCHEDULE_ITEM_TYPES.TOUR_EVENT: {
      const date = parseIsoUtc(item.date).endOf("day").toISO() ?? undefined;
      const { portCode } = item;
      const tourEvents = item.tourEvents?.map((event) => ({ ...event, date, portCode, subType: event.type, type }));
      return { ...item, type, id: `${item.date}${portCode}`, tourEvents };
    }
    default:
      return { ...item, type };
  }
}

/** Groups the entries of the server's schedule by type. Entries of an unknown type are logged and left out. */
export function normalizeUserSchedule(
  days: readonly ScheduleDay[],
  guests: readonly { id: string | number }[] = [],
): UserSchedule {
  const guestIds = guests.map(({ id }) => String(id));
  const lists: Partial<Record<ScheduleItemType, ScheduleItem[]>> = Object.fromEntries(
    Object.keys(initialState.account.schedule).map((type) => [type, []]),
  );
  for (const { type, data = [] } of days.flatMap(({ schedule = [] }) => schedule)) {
    for (const event of data) {
      try {
        const list = lists[type];
        if (!list) throw new TypeError(`No list for ${type}`);
        list.push(normalizeScheduleItem(type, event, guestIds));
      } catch (error) {
        const name = "Error processing user schedule";
        logStore(name, type, event, error);
        logAnalyticsEvent("CAUGHT_REDUX_EXCEPTION", { name, type, event, error: String(error) });
      }
    }
  }
  return lists as UserSchedule;
}
