import type { Excursion } from "#state/types/excursions";
import type { DatedExcursion } from "./selectors";

/** Converts date-times back to strings, because actions and the browser history can only contain plain data. */
export const toSerializableExcursion = ({ departure, ...excursion }: DatedExcursion): Excursion => ({
  ...excursion,
  departure: {
    ...departure,
    dateDprt: departure.dateDprt.toISODate() ?? "",
    timeDprt: departure.timeDprt?.toFormat("HH:mm"),
  },
});
