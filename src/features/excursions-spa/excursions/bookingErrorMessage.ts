import { appMessages } from "#brand/messages/appMessages";
import { excursionRefusals } from "#state/rules/excursionRefusals";

/** What the server says when it refuses a booking. */
interface Refusal {
  status?: unknown;
  data?: { secondaryStatusCode?: string | number } | null;
}

export function bookingErrorMessage({ status, data }: Refusal = {}) {
  const code = String(data?.secondaryStatusCode);
  if (status === 403) return code === "ZOVID-9001" ? appMessages.pinLock : appMessages.excursionBookingGenericError;
  if (!status) return appMessages.submissionError;
  return excursionRefusals[code] ?? appMessages.excursionBookingGenericError;
}
