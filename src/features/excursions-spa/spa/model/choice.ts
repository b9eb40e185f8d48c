import type { DateTime } from "luxon";
import { servicesOverlap } from "#core/durations";
import type { BookableSlot, SpaBookingDay } from "./daySlots";

const WEEK = 7;

/** The voyage in weeks from its first day; without days an empty one. */
export const weeksOf = <Day>(days: readonly Day[]) =>
  Array.from({ length: Math.max(1, Math.ceil(days.length / WEEK)) }, (_, week) =>
    days.slice(week * WEEK, (week + 1) * WEEK),
  );

/** A week that begins when the guest leaves the ship has nothing to offer. */
export function canOpenNextWeek(
  weeks: readonly (readonly Pick<SpaBookingDay, "date">[])[],
  week: number,
  disembarkDate?: DateTime,
) {
  const next = weeks[week + 1];
  if (!next) return false;
  return !disembarkDate?.isValid || (!!next[0] && next[0].date.startOf("day") < disembarkDate.startOf("day"));
}

/** The chosen time and its day; without one, or when it isn't among `days`, the day that the guest looks at. */
export function findChoice(days: readonly SpaBookingDay[], slotId: unknown, selectedDay?: SpaBookingDay) {
  for (const day of slotId ? days : []) {
    const slot = day.timeSlots.find(({ resHoldId }) => resHoldId === slotId);
    if (slot) return { day, slot };
  }
  return { day: selectedDay };
}

interface Booked {
  name?: string;
  bookedUsers?: string[];
  serviceDate?: string;
  serviceTime?: string;
  duration?: number;
}

/** What the guest has booked for the same time. */
export const findConflict = (
  booked: readonly Booked[],
  guestId: string | undefined,
  serviceDate: string,
  { serviceTime, guestDuration = 0 }: BookableSlot,
) =>
  booked.find(
    (item) =>
      !!guestId &&
      item.bookedUsers?.includes(guestId) &&
      servicesOverlap(
        { serviceDate: item.serviceDate ?? "", serviceTime: item.serviceTime ?? "", duration: item.duration ?? 0 },
        { serviceDate, serviceTime, duration: guestDuration },
      ),
  );
