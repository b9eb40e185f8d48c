import type { DateTime } from "luxon";
import { toFiniteNumber } from "#core/numbers";
import { atClockTime } from "#core/time";
import type { ItineraryDay } from "#state/selectors/itinerary";
import type { SpaAvailabilityDay, SpaTimeSlot, SpaTreatment } from "#state/types/spa";

/** Treatment from the page's URL, with the id of its category. */
export type RouteTreatment = SpaTreatment & { serviceGroup: string };

export interface BookableSlot extends Omit<SpaTimeSlot, "price"> {
  price: number;
  /** Start in ship time, e.g. "09:30:00.000Z". */
  serviceTime: string;
}

/** Day of the voyage with its bookable time slots. */
export interface SpaBookingDay extends ItineraryDay {
  /** Number of the day in the voyage, starting at 1. */
  cruiseDay: number;
  /** ISO date. Null until the day's times have loaded. */
  serviceDate: string | null;
  timeSlots: BookableSlot[];
}

const SINGLE_SLOT_SPA_GROUPS = ["spapackages", "relaxationareas"];

/**
 * Whether the treatment has only one start time per day. This applies to packages, relaxation areas and fitness
 * classes.
 */
const hasSingleSlot = ({ serviceGroup, name }: Pick<RouteTreatment, "serviceGroup" | "name">) =>
  SINGLE_SLOT_SPA_GROUPS.includes(serviceGroup) || (serviceGroup === "fitnessprogram" && /class/i.test(name));

/** Converts the start time of a slot to a date-time on the given day. 930 means 09:30. */
export const getSlotTime = (day: DateTime, startTime: number | string) =>
  atClockTime(day, String(startTime).padStart(4, "0").replace(/\d\d$/, ":$&"));

/**
 * Removes the first day's slots that start before the spa opens. On that day, the spa opens at the all-aboard time or
 * at departure, whichever is earlier.
 */
function filterSlotsAfterDeparture(slots: SpaTimeSlot[], { date, allAboardTime, departureTime }: ItineraryDay) {
  const openingTime = [allAboardTime, departureTime].filter((time) => !!time).sort((a, b) => +a - +b)[0];
  return openingTime ? slots.filter(({ startTime }) => getSlotTime(date, startTime) >= openingTime) : slots;
}

interface Voyage {
  disembarkDate?: DateTime;
}

export function buildSpaDaySlots(
  days: readonly ItineraryDay[],
  availability: Record<string, SpaAvailabilityDay>,
  voyage?: Voyage,
  treatment?: RouteTreatment,
): SpaBookingDay[] {
  const hasOneSlotPerDay = !!treatment && hasSingleSlot(treatment);
  const getBookableSlots = (day: ItineraryDay, isFirstDay: boolean, slots: SpaTimeSlot[] = []) => {
    if (voyage?.disembarkDate?.hasSame(day.date, "day")) return [];
    if (hasOneSlotPerDay) return slots.slice(0, 1);
    return isFirstDay ? filterSlotsAfterDeparture(slots, day) : slots;
  };
  return days.map((day, index) => {
    const isoDate = day.date.toISODate();
    const available = availability[isoDate ?? ""];
    return {
      ...day,
      cruiseDay: index + 1,
      serviceDate: available ? isoDate : null,
      timeSlots: getBookableSlots(day, index === 0, available?.timeSlots).map((slot) => ({
        ...slot,
        price: toFiniteNumber(slot.price),
        serviceTime: getSlotTime(day.date, slot.startTime).toISOTime() ?? "",
      })),
    };
  });
}
