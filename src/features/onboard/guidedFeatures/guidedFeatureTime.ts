import { DateTime, type Zone } from "luxon";
import { RATING_PROMPT_STATES } from "#core/states";
import type { GuidedFeatureSchedule } from "#state/RootState";
import type { CruiseBooking } from "#state/types/account";

const FROM_EMBARKATION = "EMBARKATION";
const FROM_DISEMBARKATION = "DISEMBARKATION";
const isRelativeToVoyage = ({ from }: GuidedFeatureSchedule) =>
  from === FROM_EMBARKATION || from === FROM_DISEMBARKATION;

/** A tour that the guest has closed doesn't come again. */
export const isGuidedFeatureFinished = ({ status }: GuidedFeatureSchedule) =>
  status === RATING_PROMPT_STATES.COMPLETED || status === RATING_PROMPT_STATES.DISMISSED;

/** A tour that counts from the first or last day of a voyage needs a booking. */
export const isGuidedFeatureSchedulable = (entry: GuidedFeatureSchedule, booking?: CruiseBooking | null) =>
  !isGuidedFeatureFinished(entry) && (!isRelativeToVoyage(entry) || !!booking);

/** When the tour opens. The ship's clock is carried in UTC, so the zone says whose clock counts. */
export function mapGuidedFeatureDateTime(
  entry: GuidedFeatureSchedule,
  booking: CruiseBooking | null | undefined,
  zone: Zone,
): DateTime {
  const read = (date?: string) => DateTime.fromISO(`${date}T${entry.time}`, { zone });
  if (!isRelativeToVoyage(entry)) return read(entry.date);
  const anchor = entry.from === FROM_EMBARKATION ? booking?.sailDate : booking?.disembarkationDate;
  return read(anchor).plus({ days: entry.days ?? 0 });
}
