import { parseIsoUtc } from "#core/time";
import { departureTimeDisplay } from "#state/rules/departures";
import type { DepartureSummary, Excursion, ExcursionDeparture } from "#state/types/excursions";
import type { TourResponse } from "./actions";

/** Excursions by ISO date and departure id. */
type ExcursionsByDate = Record<string, Record<string, Excursion>>;

function getSellingPoints(tour: TourResponse) {
  const points: string[] = [];
  for (let number = 1; tour[`topSellingPoint${number}`]; number++) {
    points.push(String(tour[`topSellingPoint${number}`]));
  }
  return points;
}

function normalizeDeparture(departure: ExcursionDeparture): ExcursionDeparture {
  const time = departureTimeDisplay(departure.timeDprt);
  return {
    ...departure,
    // Before the voyage, the departure's id is in `idBlockMgmt`.
    idTourDprt: departure.idBlockMgmt ?? departure.idTourDprt,
    ...time,
    ...(!time.atYourLeisure && { militaryHour: departure.timeDprt?.split(":")[0] }),
  };
}

const toDepartureSummary = (departure: ExcursionDeparture): DepartureSummary => {
  const { dateDprt, idTourDprt, okToBook, timeDprt, atYourLeisure, uiTextTime, paxWaitlisted, countForSale } =
    departure;
  return { dateDprt, idTourDprt, okToBook, timeDprt, atYourLeisure, uiTextTime, paxWaitlisted, countForSale };
};

function toExcursions(tour: TourResponse): Excursion[] {
  const { excursionDepartures, ...fields } = tour;
  const departures = [(excursionDepartures ?? []) as ExcursionDeparture | ExcursionDeparture[]]
    .flat()
    // Ignore departures without a date, because they would crash the page.
    .filter(({ dateDprt }) => dateDprt)
    .map(normalizeDeparture);
  const excursionFields = Object.entries(fields).filter(([name]) => !/^topSellingPoint\d+$/.test(name));
  const excursion = {
    ...(Object.fromEntries(excursionFields) as Omit<Excursion, "departure" | "excursionDepartures">),
    sellingPoints: getSellingPoints(tour),
    excursionDepartures: departures.map(toDepartureSummary),
  };
  return departures.map((departure) => ({
    ...excursion,
    departure,
    context: { purchase: !!departure.okToBook, details: true, remove: false },
  }));
}

/**
 * Adds the server's tours to the excursions in `into` and returns the result. Each departure gets an entry, and all
 * departures of a tour are stored under the date of the first one. Previous entries for `replacedDate` are removed.
 */
export function normalizeExcursionsByDate(
  tours: readonly TourResponse[] = [],
  into: ExcursionsByDate = {},
  replacedDate?: string,
) {
  const days = replacedDate ? { ...into, [replacedDate]: {} } : { ...into };
  for (const tour of tours) {
    const excursions = toExcursions(tour);
    const date = parseIsoUtc(excursions[0]?.departure.dateDprt).toISODate();
    if (!date) continue;
    const entries = excursions.map((excursion) => [excursion.departure.idTourDprt, excursion]);
    days[date] = { ...days[date], ...Object.fromEntries(entries) };
  }
  return days;
}
