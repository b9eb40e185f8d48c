import type { DateTime } from "luxon";
import type { DepartureSummary } from "#state/shapes/excursions";

interface Tour {
  departure: { dateDprt: DateTime };
  excursionDepartures: readonly Pick<DepartureSummary, "idTourDprt" | "okToBook">[];
}

interface Dates {
  today: DateTime | null;
  disembarkDate?: DateTime;
}

/** Guests who leave the ship today go on no excursion any more. */
export const isOnLastDay = (date: DateTime, { today, disembarkDate }: Dates) =>
  !!today && !!disembarkDate && date.hasSame(disembarkDate, "day") && date.hasSame(today, "day");

/** Whether a tour has a departure that can be booked, other than those of `bookedIds`. */
export function hasOpenDeparture(
  { departure, excursionDepartures }: Tour,
  bookedIds: readonly (string | number | undefined)[],
  dates: Dates,
) {
  const isBooked = (id: number) => bookedIds.some((booked) => String(booked) === String(id));
  return (
    !isOnLastDay(departure.dateDprt, dates) &&
    excursionDepartures.some(({ okToBook, idTourDprt }) => okToBook && !isBooked(idTourDprt))
  );
}
