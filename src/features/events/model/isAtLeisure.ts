import type { DateTime } from "luxon";
import { AT_YOUR_LEISURE } from "#core/time";

/** Excursions that begin when the guest likes have no departure, or one that nobody would set. */
export const isAtLeisure = (departure?: DateTime | null) =>
  !departure?.isValid || departure.toFormat("HH:mm") === AT_YOUR_LEISURE;
