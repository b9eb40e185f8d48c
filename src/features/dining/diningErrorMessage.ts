import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";
import type { ApiError } from "#core/ApiError";

const MESSAGES: Partial<Record<string, MessageDescriptor>> = {
  10400: appMessages.diningTooYoungError,
  30000: appMessages.diningTimegapInPastError,
  30001: appMessages.diningMealSlotFullError,
  30100: appMessages.diningReservationNotAvailableError,
};

/** Why there is no table. */
export function diningErrorMessage(error: unknown): MessageDescriptor {
  // A refused ticket has a record for its status.
  const { status, data } = (error ?? {}) as Partial<ApiError>;
  const code = String(data?.secondaryStatusCode ?? "");
  if (!status) return appMessages.submissionError;
  if (status === 403) return code === "ZOVID-9001" ? appMessages.pinLock : appMessages.diningBookingGenericError;
  return MESSAGES[code] ?? appMessages.diningBookingGenericError;
}
