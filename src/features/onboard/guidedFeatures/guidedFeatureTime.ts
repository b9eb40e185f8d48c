import { DateTime, type Zone } from "luxon";
import { RATING_PROMPT_STATES } from "#core/states";
import type { GuidedFeatureSchedule } from "#state/RootState";
import type { CruiseBooking } from "#state/types/account";

const FROM_EMBARKATION = "EMBARKATION";
const FROM_DISEMBARKATION = "DISEMBARKATION";
const isRelativeToVoyage = ({ from }: GuidedFeatureSchedule) =>
  from === FROM_EMBARKATION || from === FROM_DISEMBARKATION;

/** Whether the guest has completed or closed the guide. Such a guide doesn't open again. */
export const isGuidedFeatureFinished = ({ status }: GuidedFeatureSchedule) =>
  status === RATING_PROMPT_STATES.COMPLETED || status === RATING_PROMPT_STATES.DISMISSED;

/** Whether the guide can be scheduled. If its time is relative to the voyage, the guest needs a booking. */
export const isGuidedFeatureSchedulable = (entry: GuidedFeatureSchedule, booking?: CruiseBooking | null) =>
  !isGuidedFeatureFinished(entry) && (!isRelativeToVoyage(entry) || !!booking);

/** Returns the time at which the guide opens, in the given zone. Ship time is represented as UTC. */
export function mapGuidedFeatureDateTime(
  entry: GuidedFeatureSchedule,
  booking: CruiseBooking | null | undefined,
  zone: Zone,
): DateTime {
  const getOpeningTime = (date?: string) => DateTime.fromISO(`${date}T${entry.time}`, { zone });
  if (!isRelativeToVoyage(entry)) return getOpeningTime(entry.date);
  const referenceDate = entry.from === FROM_EMBARKATION ? booking?.sailDate : booking?.disembarkationDate;
  return getOpeningTime(referenceDate).plus({ days: entry.days ?? 0 });
}
