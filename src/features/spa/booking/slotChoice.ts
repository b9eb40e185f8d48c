import type { DateTime } from "luxon";
import { servicesOverlap } from "#core/durations";
import type { BookableSlot, SpaBookingDay } from "./daySlots";

const DAYS_PER_WEEK = 7;

/** Splits the days of the voyage into weeks. Returns one empty week if there are no days. */
export const splitIntoWeeks = <Day>(days: readonly Day[]) =>
  Array.from({ length: Math.max(1, Math.ceil(days.length / DAYS_PER_WEEK)) }, (_, week) =>
    days.slice(week * DAYS_PER_WEEK, (week + 1) * DAYS_PER_WEEK),
  );

/** Whether the guest can open the next week. A week that starts on the day of disembarkation has no available times. */
export function canOpenNextWeek(
  weeks: readonly (readonly Pick<SpaBookingDay, "date">[])[],
  weekIndex: number,
  disembarkDate?: DateTime,
) {
  const nextWeek = weeks[weekIndex + 1];
  if (!nextWeek) return false;
  return !disembarkDate?.isValid || (!!nextWeek[0] && nextWeek[0].date.startOf("day") < disembarkDate.startOf("day"));
}

interface SlotSearch {
  days: readonly SpaBookingDay[];
  /** `resHoldId` of the selected time slot, if the guest has selected one. */
  selectedSlotId?: string | number | null;
  /** Day that the form shows. */
  shownDay?: SpaBookingDay;
}

/** Returns the selected time slot and its day. If no day contains the slot, returns only the shown day. */
export function findSelectedSlot({ days, selectedSlotId, shownDay }: SlotSearch) {
  for (const day of selectedSlotId ? days : []) {
    const slot = day.timeSlots.find(({ resHoldId }) => resHoldId === selectedSlotId);
    if (slot) return { day, slot };
  }
  return { day: shownDay };
}

interface BookedTreatment {
  name?: string;
  bookedUsers?: string[];
  serviceDate?: string;
  serviceTime?: string;
  duration?: number;
}

/** Returns the treatment that the guest has already booked for an overlapping time. */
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
