import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";
import type { ApiError } from "#core/ApiError";
import { hasNoResponse } from "#core/isDefiniteFailure";

type ErrorMessagesByCode = Partial<Record<string, MessageDescriptor>>;

/** Messages for the error codes of excursion bookings. The booking form uses them, too. */
export const excursionErrorMessagesByCode = {
  11100: appMessages.excursionBookingNoSpaceLeft,
  11102: appMessages.excursionBookingNoSpaceLeft,
  11104: appMessages.excursionBookingNoSpaceLeft,
  11200: appMessages.excursionBookingTooClose,
  11201: appMessages.excursionAlreadyBooked,
  11300: appMessages.excursionBookingNotCompleted,
  11301: appMessages.excursionBookingNotCompleted,
};

/**
 * Messages for the error codes of `makeDiningReservation`. Messages for other requests are in
 * `ui/forms/formErrorMessages`.
 */
const diningErrorMessagesByCode = {
  10400: appMessages.diningTooYoungError,
  30000: appMessages.diningTimegapInPastError,
  30001: appMessages.diningMealSlotFullError,
  30100: appMessages.diningReservationNotAvailableError,
};

const createErrorMessageGetter =
  (messagesByCode: ErrorMessagesByCode, genericMessage: MessageDescriptor) => (error: unknown) => {
    // For rejected reservation requests, `status` is an object.
    const { status, data } = (error ?? {}) as Partial<ApiError>;
    const code = String(data?.secondaryStatusCode);
    if (!status) return appMessages.submissionError;
    if (status === 403) return code === "ZOVID-9001" ? appMessages.pinLock : genericMessage;
    return messagesByCode[code] ?? genericMessage;
  };

/** Returns the message that explains why an excursion couldn't be booked. */
export const getExcursionErrorMessage = createErrorMessageGetter(
  excursionErrorMessagesByCode,
  appMessages.excursionBookingGenericError,
);
const getDiningBookingErrorMessage = createErrorMessageGetter(
  diningErrorMessagesByCode,
  appMessages.diningBookingGenericError,
);
/**
 * Returns the message that explains why a table couldn't be reserved. Without a response, the table may have been
 * reserved anyway.
 */
export const diningErrorMessage = (error: unknown) =>
  hasNoResponse(error as ApiError) ? appMessages.tableMayBeReserved : getDiningBookingErrorMessage(error);
