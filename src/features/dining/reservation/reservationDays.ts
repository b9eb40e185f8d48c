import type { DateTime } from "luxon";
import { uniqueByDate } from "#core/time";
import { hasEnoughSeats, hasLargeEnoughTable, type TimedAvailability, type TimedSlot } from "./slots";

interface Day {
  date: DateTime;
}
/** A day of the voyage to choose, with the times at which the party finds a table. */
export interface DayOption<D extends Day = Day> {
  day: D;
  slots: TimedSlot[];
  isDisabled: boolean;
}

/**
 * The free tables under all codes of a restaurant as one: an empty record when the ship tells of none, nothing for a
 * restaurant that it doesn't know.
 */
export function mergeRestaurantAvailability(
  byEventCode: Partial<Record<string, TimedAvailability>>,
  codes: readonly string[],
): Partial<TimedAvailability> | undefined {
  if (!codes.length) return undefined;
  const [first, ...others] = codes.flatMap((code) => byEventCode[code] ?? []);
  if (!first) return {};
  const diningDays = { ...first.diningDays };
  for (const [isoDate, day] of others.flatMap((entry) => Object.entries(entry.diningDays))) {
    const slots = [...(diningDays[isoDate]?.diningAvailabilityList ?? []), ...day.diningAvailabilityList];
    slots.sort((one, other) => Number(one.availabilityId ?? 0) - Number(other.availabilityId ?? 0));
    diningDays[isoDate] = { ...day, diningAvailabilityList: slots };
  }
  return { ...first, diningDays };
}

interface DayOptionsQuery {
  availability: Partial<TimedAvailability>;
  guestCount: number;
  now: DateTime | null;
}

const hasKnownMealPeriod = ({ mealPeriod }: TimedSlot) => mealPeriod !== "UNKNOWN";

/** The voyage's days with the tables that the ship has for the party. */
export function getOnboardDayOptions<D extends Day>(
  days: readonly D[],
  { availability, guestCount, now }: DayOptionsQuery,
) {
  const hasRoom = availability.isXDining ? hasLargeEnoughTable : hasEnoughSeats;
  const isSlotFree = (slot: TimedSlot) => {
    // A table may come without a valid time. It is offered, too.
    const isOver = !!now && slot.diningTime <= now;
    return slot.available !== false && !isOver && hasRoom(slot, guestCount);
  };
  return uniqueByDate(days).map((day): DayOption<D> => {
    const record = availability.diningDays?.[day.date.toISODate() ?? ""];
    const slots = (record?.diningAvailabilityList ?? []).filter((slot) => hasKnownMealPeriod(slot) && isSlotFree(slot));
    const hasDayPassed = !!now && day.date < now.startOf("day");
    return { day, slots, isDisabled: !slots.length || !record?.available || hasDayPassed };
  });
}

/** The same before the voyage, when the shop sells them. */
export function getPreCruiseDayOptions<D extends Day>(
  days: readonly D[],
  { availability, guestCount, now, codes }: DayOptionsQuery & { codes: readonly string[] },
) {
  return uniqueByDate(days).map((day): DayOption<D> => {
    const record = availability.diningDays?.[day.date.toISODate() ?? ""];
    const isSlotFree = (slot: TimedSlot) => {
      if (!availability.usingXDining) return !!slot.availablePlaces;
      const isAhead = !now || slot.diningTime > now;
      const isOwnTable = codes.includes(record?.eventCode ?? "");
      return isOwnTable && !!slot.available && isAhead && hasLargeEnoughTable(slot, guestCount);
    };
    const slots = (record?.diningAvailabilityList ?? []).filter((slot) => hasKnownMealPeriod(slot) && isSlotFree(slot));
    return { day, slots, isDisabled: !slots.length };
  });
}
