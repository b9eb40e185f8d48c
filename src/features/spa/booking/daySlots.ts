import type { DateTime } from "luxon";
import { toFiniteNumber } from "#core/numbers";
import { atClockTime } from "#core/time";
import type { ItineraryDay } from "#state/selectors/itinerary";
import type { SpaAvailabilityDay, SpaTimeSlot, SpaTreatment } from "#state/types/excursions";

/** A treatment as its page's address names it. */
export type RouteTreatment = SpaTreatment & { serviceGroup: string };

export interface BookableSlot extends Omit<SpaTimeSlot, "price"> {
  price: number;
  /** ISO time of the ship's clock. */
  serviceTime: string;
}

/** A day of the voyage with what can be booked on it. */
export interface SpaBookingDay extends ItineraryDay {
  /** From 1. */
  cruiseDay: number;
  /** ISO date; null until the day's times are known. */
  serviceDate: string | null;
  timeSlots: BookableSlot[];
}

const SINGLE_SLOT_SPA_GROUPS = ["spapackages", "relaxationareas"];

/** Packages, areas and classes have one beginning a day. */
const hasSingleSlot = ({ serviceGroup, name }: Pick<RouteTreatment, "serviceGroup" | "name">) =>
  SINGLE_SLOT_SPA_GROUPS.includes(serviceGroup) || (serviceGroup === "fitnessprogram" && /class/i.test(name));

/** 930 is 09:30. */
export const getSlotTime = (day: DateTime, startTime: number | string) =>
  atClockTime(day, String(startTime).padStart(4, "0").replace(/\d\d$/, ":$&"));

/** On the first day the spa opens when the ship leaves. */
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
