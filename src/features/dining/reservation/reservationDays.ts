import type { DateTime } from "luxon";
import { uniqueByDate } from "#core/time";
import { hasEnoughSeats, hasLargeEnoughTable, type TimedAvailability, type TimedSlot } from "./slots";

interface Day {
  date: DateTime;
}
/** Day of the voyage in the reservation form, with the times when a table for the party is available. */
export interface DayOption<D extends Day = Day> {
  day: D;
  slots: TimedSlot[];
  isDisabled: boolean;
}

/**
 * Merges the available tables that the ship lists under a restaurant's different codes. Returns an empty object if the
 * ship reports no tables for these codes, and undefined for a restaurant without codes.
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
    const previous = diningDays[isoDate];
    const slots = [...(previous?.diningAvailabilityList ?? []), ...day.diningAvailabilityList];
    slots.sort((one, other) => Number(one.availabilityId ?? 0) - Number(other.availabilityId ?? 0));
    // One of the codes may be fully booked while another still has tables.
    const available = previous?.available || day.available;
    diningDays[isoDate] = { ...day, available, diningAvailabilityList: slots };
  }
  return { ...first, diningDays };
}

interface DayOptionsQuery {
  availability: Partial<TimedAvailability>;
  guestCount: number;
  now: DateTime | null;
}

const hasKnownMealPeriod = ({ mealPeriod }: TimedSlot) => mealPeriod !== "UNKNOWN";

/** Returns the days of the voyage, each with the tables that the party can reserve on board. */
export function getOnboardDayOptions<D extends Day>(
  days: readonly D[],
  { availability, guestCount, now }: DayOptionsQuery,
) {
  const hasRoom = availability.isXDining ? hasLargeEnoughTable : hasEnoughSeats;
  const isSlotFree = (slot: TimedSlot) => {
    // For a table without a valid time, this comparison is false, so the table is still offered.
    const isInPast = !!now && slot.diningTime <= now;
    return slot.available !== false && !isInPast && hasRoom(slot, guestCount);
  };
  return uniqueByDate(days).map((day): DayOption<D> => {
    const dayAvailability = availability.diningDays?.[day.date.toISODate() ?? ""];
    const slots = (dayAvailability?.diningAvailabilityList ?? []).filter(
      (slot) => hasKnownMealPeriod(slot) && isSlotFree(slot),
    );
    const hasDayPassed = !!now && day.date < now.startOf("day");
    return { day, slots, isDisabled: !slots.length || !dayAvailability?.available || hasDayPassed };
  });
}

/** Returns the days of the voyage, each with the tables that guests can book before the voyage. */
export function getPreCruiseDayOptions<D extends Day>(
  days: readonly D[],
  { availability, guestCount, now, codes }: DayOptionsQuery & { codes: readonly string[] },
) {
  return uniqueByDate(days).map((day): DayOption<D> => {
    const dayAvailability = availability.diningDays?.[day.date.toISODate() ?? ""];
    const isSlotFree = (slot: TimedSlot) => {
      // One free place is enough. When the guest selects this time, the page lowers the number of seats if necessary.
      if (!availability.usingXDining) return !!slot.availablePlaces;
      const isInFuture = !now || slot.diningTime > now;
      const belongsToRestaurant = codes.includes(dayAvailability?.eventCode ?? "");
      return belongsToRestaurant && !!slot.available && isInFuture && hasLargeEnoughTable(slot, guestCount);
    };
    const slots = (dayAvailability?.diningAvailabilityList ?? []).filter(
      (slot) => hasKnownMealPeriod(slot) && isSlotFree(slot),
    );
    return { day, slots, isDisabled: !slots.length };
  });
}
