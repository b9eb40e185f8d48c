import type { IntlShape } from "#brand/intl";
import { appMessages } from "#brand/messages/appMessages";
import type { CardField, SessionUpdate } from "./hostedSession";

/** State of the page's session with the card gateway. */
export interface PaymentSession {
  /** Last successful update from the gateway. Empty until the card details are complete. */
  currentSessionInfo: SessionUpdate;
  fieldErrors: Partial<Record<CardField, string>>;
  generalError: string;
  /** Whether the gateway has received complete card details. */
  readyToPurchase: boolean;
  /** Whether the gateway hasn't confirmed the guest's latest input yet. */
  isUpdating: boolean;
  /** Whether the gateway has ended the session so that the guest must start again. */
  sessionExpired: boolean;
  /** Whether to show the remaining time. The countdown starts when the gateway's card fields appear. */
  showCountdown: boolean;
}

export const NEW_PAYMENT_SESSION: PaymentSession = {
  currentSessionInfo: {},
  fieldErrors: {},
  generalError: "",
  readyToPurchase: false,
  isUpdating: false,
  sessionExpired: false,
  showCountdown: false,
};

const FIELD_ERROR_MESSAGES = {
  cardNumber: appMessages.cardNumberError,
  expiryYear: appMessages.expiryYearError,
  expiryMonth: appMessages.expiryMonthError,
  securityCode: appMessages.securityCodeError,
};

/**
 * Returns the session after an update from the gateway. With `keepsFieldErrors`, earlier errors stay until all fields
 * are valid.
 */
export function applySessionUpdate(
  session: PaymentSession,
  update: SessionUpdate,
  { formatMessage }: IntlShape,
  keepsFieldErrors = false,
): PaymentSession {
  const notReadySession = { ...session, readyToPurchase: false, currentSessionInfo: {} };
  switch (update.status) {
    case "ok":
      if (!update.session) return session;
      return { ...session, fieldErrors: {}, generalError: "", readyToPurchase: true, currentSessionInfo: update };
    case "fields_in_error": {
      const fields = (Object.keys(FIELD_ERROR_MESSAGES) as CardField[]).filter(
        (field) => field in (update.errors ?? {}),
      );
      const errors = Object.fromEntries(fields.map((field) => [field, formatMessage(FIELD_ERROR_MESSAGES[field])]));
      return {
        ...notReadySession,
        generalError: formatMessage(appMessages.generalGatewayError),
        fieldErrors: keepsFieldErrors ? { ...session.fieldErrors, ...errors } : errors,
      };
    }
    case "request_timeout":
    case "system_error":
      return { ...notReadySession, sessionExpired: true };
    case undefined:
      return { ...notReadySession, generalError: `Session update failed: ${JSON.stringify(update)}` };
    default:
      return session;
  }
}
