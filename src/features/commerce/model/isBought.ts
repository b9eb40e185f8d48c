import { parseIsoUtc } from "#core/time";
import type { ScheduleDay, ScheduleItem } from "#state/shapes/account";

/** What a purchase was to bring into the guests' schedule. */
export type Expected =
  | { type: "SHOREX"; blockId?: string | number; guestIds: string[] }
  | { type: "SPA"; name?: string; start?: string; guestIds: string[] }
  | { type: "DINING"; restaurantKey?: string; start?: string; guestIds: string[] };

const isSameMoment = (one: string | undefined, other: string | undefined) =>
  parseIsoUtc(one).toMillis() === parseIsoUtc(other).toMillis();

function matches(item: ScheduleItem, expected: Expected) {
  switch (expected.type) {
    case "SHOREX":
      return String(item.idBlockMgmt ?? item.idTourDprt) === String(expected.blockId);
    case "SPA":
      return item.name === expected.name && isSameMoment(`${item.serviceDate}T${item.serviceTime}`, expected.start);
    case "DINING":
      return (
        item.restaurantKey === expected.restaurantKey &&
        isSameMoment(`${item.date?.slice(0, 10)}T${item.time}`, expected.start)
      );
  }
}

/** Whether the purchases hold it, for all its guests. */
export const isBought = (days: readonly ScheduleDay[], expected: Expected) =>
  days
    .flatMap(({ schedule }) => schedule)
    .filter(({ type }) => type === expected.type)
    .flatMap(({ data }) => data)
    .some((item) => {
      const guests = (item.bookedUsers ?? item.passengers ?? []).map(String);
      return matches(item, expected) && expected.guestIds.every((id) => guests.includes(String(id)));
    });
