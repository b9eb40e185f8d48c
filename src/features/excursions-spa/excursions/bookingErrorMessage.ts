import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";

/** What the server says when it refuses a booking. */
interface Refusal {
  status?: unknown;
  data?: { secondaryStatusCode?: string | number } | null;
}

const MESSAGES: Record<string, MessageDescriptor> = {
  11100: appMessages.excursionBookingNoSpaceLeft,
  11102: appMessages.excursionBookingNoSpaceLeft,
  11104: appMessages.excursionBookingNoSpaceLeft,
  11200: appMessages.excursionBookingTooClose,
  11201: appMessages.excursionAlreadyBooked,
  11300: appMessages.excursionBookingNotCompleted,
  11301: appMessages.excursionBookingNotCompleted,
};

export function bookingErrorMessage({ status, data }: Refusal = {}) {
  const code = String(data?.secondaryStatusCode);
  if (status === 403) return code === "ZOVID-9001" ? appMessages.pinLock : appMessages.excursionBookingGenericError;
  if (!status) return appMessages.submissionError;
  return MESSAGES[code] ?? appMessages.excursionBookingGenericError;
}
