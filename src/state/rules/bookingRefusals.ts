import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";
import type { ApiError } from "#core/ApiError";
import { hasNoResponse } from "#core/isDefiniteFailure";

type ErrorMessagesByCode = Partial<Record<string, MessageDescriptor>>;

/** Of `bookShorexEpic`, whose form has them too, and of the tickets that it leads to. */
export const excursionErrorMessagesByCode = {
  11100: appMessages.excursionBookingNoSpaceLeft,
  11102: appMessages.excursionBookingNoSpaceLeft,
  11104: appMessages.excursionBookingNoSpaceLeft,
  11200: appMessages.excursionBookingTooClose,
  11201: appMessages.excursionAlreadyBooked,
  11300: appMessages.excursionBookingNotCompleted,
  11301: appMessages.excursionBookingNotCompleted,
};

/** Of `makeDiningReservation` and its tickets. What other calls refuse stands in `ui/forms/formErrorMessages`. */
const diningErrorMessagesByCode = {
  10400: appMessages.diningTooYoungError,
  30000: appMessages.diningTimegapInPastError,
  30001: appMessages.diningMealSlotFullError,
  30100: appMessages.diningReservationNotAvailableError,
};

const createErrorMessageGetter = (refusals: ErrorMessagesByCode, otherwise: MessageDescriptor) => (error: unknown) => {
  // A refused ticket has a record for its status.
  const { status, data } = (error ?? {}) as Partial<ApiError>;
  const code = String(data?.secondaryStatusCode);
  if (!status) return appMessages.submissionError;
  if (status === 403) return code === "ZOVID-9001" ? appMessages.pinLock : otherwise;
  return refusals[code] ?? otherwise;
};

/** Why the guest has no place on an excursion. */
export const getExcursionErrorMessage = createErrorMessageGetter(
  excursionErrorMessagesByCode,
  appMessages.excursionBookingGenericError,
);
const getDiningRefusalMessage = createErrorMessageGetter(
  diningErrorMessagesByCode,
  appMessages.diningBookingGenericError,
);
/** Why there is no table, as far as that is sure. */
export const diningErrorMessage = (error: unknown) =>
  hasNoResponse(error as ApiError) ? appMessages.tableMayBeReserved : getDiningRefusalMessage(error);
