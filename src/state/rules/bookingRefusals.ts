import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";
import type { ApiError } from "#core/ApiError";
import { isUnanswered } from "#core/isRefusal";

type Refusals = Partial<Record<string, MessageDescriptor>>;

/** Of `bookShorexEpic`, whose form has them too, and of the tickets that it leads to. */
export const excursionRefusals = {
  11100: appMessages.excursionBookingNoSpaceLeft,
  11102: appMessages.excursionBookingNoSpaceLeft,
  11104: appMessages.excursionBookingNoSpaceLeft,
  11200: appMessages.excursionBookingTooClose,
  11201: appMessages.excursionAlreadyBooked,
  11300: appMessages.excursionBookingNotCompleted,
  11301: appMessages.excursionBookingNotCompleted,
};

/** Of `makeDiningReservation` and its tickets. What other calls refuse stands in `ui/forms/formErrorMessages`. */
const diningRefusals = {
  10400: appMessages.diningTooYoungError,
  30000: appMessages.diningTimegapInPastError,
  30001: appMessages.diningMealSlotFullError,
  30100: appMessages.diningReservationNotAvailableError,
};

const messageBy =
  (refusals: Refusals, otherwise: MessageDescriptor, unanswered?: MessageDescriptor) => (error: unknown) => {
    // A refused ticket has a record for its status.
    const failure = (error ?? {}) as ApiError;
    const { status, data } = failure;
    const code = String(data?.secondaryStatusCode);
    if (!status) return (isUnanswered(failure) && unanswered) || appMessages.submissionError;
    if (status === 403) return code === "ZOVID-9001" ? appMessages.pinLock : otherwise;
    return refusals[code] ?? otherwise;
  };

/** Why the guest has no place on an excursion. */
export const excursionErrorMessage = messageBy(excursionRefusals, appMessages.excursionBookingGenericError);
/** Why there is no table. */
export const diningErrorMessage = messageBy(
  diningRefusals,
  appMessages.diningBookingGenericError,
  appMessages.tableMayBeReserved,
);
