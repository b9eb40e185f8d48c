import type { DateTime } from "luxon";
import type { DepartureSummary } from "#state/types/excursions";

interface BookableTour {
  departure: { dateDprt: DateTime };
  excursionDepartures: readonly Pick<DepartureSummary, "idTourDprt" | "okToBook">[];
}

interface CruiseDates {
  today: DateTime | null;
  disembarkDate?: DateTime;
}

/** Guests who leave the ship today go on no excursion any more. */
export const isTodayAndDisembarkDate = (date: DateTime, { today, disembarkDate }: CruiseDates) =>
  !!today && !!disembarkDate && date.hasSame(disembarkDate, "day") && date.hasSame(today, "day");

/** Whether a tour has a departure that can be booked, other than those of `bookedIds`. */
export function hasBookableDeparture(
  { departure, excursionDepartures }: BookableTour,
  bookedIds: readonly (string | number | undefined)[],
  dates: CruiseDates,
) {
  const isBooked = (id: number) => bookedIds.some((booked) => String(booked) === String(id));
  return (
    !isTodayAndDisembarkDate(departure.dateDprt, dates) &&
    excursionDepartures.some(({ okToBook, idTourDprt }) => okToBook && !isBooked(idTourDprt))
  );
}
