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

/** Whether the excursion takes place today and the guest leaves the ship today. Such an excursion can't be booked. */
export const isTodayAndDisembarkDate = (date: DateTime, { today, disembarkDate }: CruiseDates) =>
  !!today && !!disembarkDate && date.hasSame(disembarkDate, "day") && date.hasSame(today, "day");

/** Whether the tour has a departure that can be booked and isn't in `bookedIds`. */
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
