import type { Excursion } from "#state/shapes/excursions";
import type { DatedExcursion } from "./selectors";

/** As the store has it: actions and the history carry plain data. */
export const toPlainExcursion = ({ departure, ...excursion }: DatedExcursion): Excursion => ({
  ...excursion,
  departure: {
    ...departure,
    dateDprt: departure.dateDprt.toISODate() ?? "",
    timeDprt: departure.timeDprt?.toFormat("HH:mm"),
  },
});
