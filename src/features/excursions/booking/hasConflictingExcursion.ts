import { DateTime } from "luxon";
import { logApp } from "#core/loggers";
import { AT_YOUR_LEISURE_TIME, parseIsoUtc } from "#core/time";
import type { ExcursionItem } from "#state/types/account";
import type { DepartureSummary, Excursion } from "#state/types/excursions";

type Departure = Pick<DepartureSummary, "idTourDprt"> & {
  dateDprt?: DateTime | string;
  timeDprt?: DateTime | string;
  nbrDuration?: number;
};
interface CandidateExcursion {
  departure: Departure;
  excursionDepartures: readonly Departure[];
}

/** Excursions by date and id. They provide the durations that are missing from the schedule. */
type ExcursionsByDate = Record<string, Record<string, Pick<Excursion, "departure">>>;

const MIN_BREAK_MINUTES = 45;

/** Returns the start of a departure, or undefined if the guests can go at any time. */
const getDepartureStart = ({ dateDprt, timeDprt }: Pick<Departure, "dateDprt" | "timeDprt">) => {
  const date = DateTime.isDateTime(dateDprt) ? dateDprt.toISODate() : dateDprt;
  const time = DateTime.isDateTime(timeDprt) ? timeDprt.toFormat("HH:mm") : timeDprt;
  return time && time !== AT_YOUR_LEISURE_TIME ? parseIsoUtc(`${date}T${time}`) : undefined;
};

/** Returns the excursion's departure with this id. Without an id, returns the excursion's main departure. */
function findDeparture({ departure, excursionDepartures }: CandidateExcursion, id?: string | number | null) {
  if (!id || Number(id) === Number(departure.idTourDprt)) return departure;
  const otherDeparture = excursionDepartures.find(({ idTourDprt }) => Number(idTourDprt) === Number(id));
  return otherDeparture && { ...departure, ...otherDeparture };
}

/**
 * Whether this excursion overlaps with another one that the guest has booked, or leaves too little time between the
 * two. `before` and `after` are the minimum breaks before and after this excursion, in minutes.
 */
export function hasConflictingExcursion(
  excursion: CandidateExcursion,
  booked: readonly ExcursionItem[],
  departureId: string | number | null | undefined,
  userId: string,
  allShorex: ExcursionsByDate,
  before = MIN_BREAK_MINUTES,
  after = MIN_BREAK_MINUTES,
) {
  try {
    const chosenDeparture = findDeparture(excursion, departureId);
    const start = chosenDeparture && getDepartureStart(chosenDeparture);
    if (!start?.isValid || !chosenDeparture?.nbrDuration) return false;
    const busyFrom = start.minus({ minutes: before });
    const busyUntil = start.plus({ hours: chosenDeparture.nbrDuration, minutes: after });

    return booked.some((item) => {
      const bookedStart = getDepartureStart(item);
      if (!bookedStart || !item.bookedUsers?.includes(userId)) return false;
      const catalogueDuration = allShorex[item.dateDprt ?? ""]?.[item.idBlockMgmt ?? ""]?.departure.nbrDuration;
      const bookedEnd = bookedStart.plus({ hours: Number(item.duration ?? catalogueDuration ?? 0) });
      // A break of exactly the required length is long enough, so compare with `<` and `>`.
      return busyFrom < bookedEnd && busyUntil > bookedStart;
    });
  } catch (error) {
    logApp("Unable to find conflicting bookings:", error);
    return false;
  }
}
