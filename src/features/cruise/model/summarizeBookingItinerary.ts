import type { ItineraryDayRecord } from "#state/shapes/account";
import type { BookingItinerarySummary } from "#state/shapes/ship";

/** Where a voyage begins and ends. */
export function summarizeBookingItinerary(days?: readonly ItineraryDayRecord[] | null): BookingItinerarySummary {
  const first = days?.find(({ embarkDay }) => embarkDay);
  const last = days?.find(({ disembarkDay }) => disembarkDay);
  return {
    depart: first?.dayDescription ?? null,
    arrive: last?.dayDescription ?? null,
    departPortCode: first?.portCode ?? null,
    arrivePortCode: last?.portCode ?? null,
  };
}
