import type { Excursion } from "#state/types/excursions";
import type { DatedExcursion } from "./selectors";

/** As the store has it: actions and the history carry plain data. */
export const toSerializableExcursion = ({ departure, ...excursion }: DatedExcursion): Excursion => ({
  ...excursion,
  departure: {
    ...departure,
    dateDprt: departure.dateDprt.toISODate() ?? "",
    timeDprt: departure.timeDprt?.toFormat("HH:mm"),
  },
});
