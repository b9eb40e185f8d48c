import { trackFromEpic } from "#analytics/trackFromEpic";
import type { ApiError } from "#core/ApiError";
import type { RootState } from "#state/RootState";

const ERRORS_BY_STEP = {
  encryption: {
    type: "api-error",
    page: "/vovodivs-card",
    message: "Failed to encrypt user data for Vovodivs application",
  },
  "form-submission": {
    type: "form-submission-error",
    page: "/vovodivs-card/redirect",
    message: "Failed to submit Vovodivs application form",
  },
};

/** Reports a failed credit card application to analytics, with the step where it failed. */
export function trackCardOfferError(
  step: keyof typeof ERRORS_BY_STEP,
  error: unknown,
  offerId: string | null,
  state: RootState,
) {
  const { type, page, message } = ERRORS_BY_STEP[step];
  const { message: ownMessage, code, data } = (error ?? {}) as Partial<ApiError> & { code?: string };
  const details = { offerId, errorCode: code ?? null, errorDetails: data ?? null, step };
  trackFromEpic(state, "Failed to track the card offer's error:", ({ trackVovodivsError }, current) =>
    trackVovodivsError(current, type, ownMessage || message, page, details),
  );
}
