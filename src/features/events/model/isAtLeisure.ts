import type { DateTime } from "luxon";

/** Excursions that begin when the guest likes have no departure, or one that nobody would set. */
export const isAtLeisure = (departure?: DateTime | null) =>
  !departure?.isValid || (departure.hour === 0 && departure.minute === 7);
