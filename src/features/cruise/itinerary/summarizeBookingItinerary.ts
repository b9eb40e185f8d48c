import type { ItineraryDayRecord } from "#state/types/account";
import type { BookingItinerarySummary } from "#state/types/ship";

/** Returns the first and last port of a voyage. */
export function summarizeBookingItinerary(days?: readonly ItineraryDayRecord[] | null): BookingItinerarySummary {
  const firstDay = days?.find(({ embarkDay }) => embarkDay);
  const lastDay = days?.find(({ disembarkDay }) => disembarkDay);
  return {
    depart: firstDay?.dayDescription ?? null,
    arrive: lastDay?.dayDescription ?? null,
    departPortCode: firstDay?.portCode ?? null,
    arrivePortCode: lastDay?.portCode ?? null,
  };
}
