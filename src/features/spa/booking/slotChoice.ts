import type { DateTime } from "luxon";
import { servicesOverlap } from "#core/durations";
import type { BookableSlot, SpaBookingDay } from "./daySlots";

const DAYS_PER_WEEK = 7;

/** The voyage in weeks from its first day; without days an empty one. */
export const splitIntoWeeks = <Day>(days: readonly Day[]) =>
  Array.from({ length: Math.max(1, Math.ceil(days.length / DAYS_PER_WEEK)) }, (_, week) =>
    days.slice(week * DAYS_PER_WEEK, (week + 1) * DAYS_PER_WEEK),
  );

/** A week that begins when the guest leaves the ship has nothing to offer. */
export function canOpenNextWeek(
  weeks: readonly (readonly Pick<SpaBookingDay, "date">[])[],
  weekIndex: number,
  disembarkDate?: DateTime,
) {
  const nextWeek = weeks[weekIndex + 1];
  if (!nextWeek) return false;
  return !disembarkDate?.isValid || (!!nextWeek[0] && nextWeek[0].date.startOf("day") < disembarkDate.startOf("day"));
}

/** The chosen time and its day; without one, or when it isn't among `days`, the day that the guest looks at. */
export function findSelectedSlot(days: readonly SpaBookingDay[], slotId: unknown, selectedDay?: SpaBookingDay) {
  for (const day of slotId ? days : []) {
    const slot = day.timeSlots.find(({ resHoldId }) => resHoldId === slotId);
    if (slot) return { day, slot };
  }
  return { day: selectedDay };
}

interface BookedTreatment {
  name?: string;
  bookedUsers?: string[];
  serviceDate?: string;
  serviceTime?: string;
  duration?: number;
}

/** What the guest has booked for the same time. */
export const findConflictingTreatment = (
  booked: readonly BookedTreatment[],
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
