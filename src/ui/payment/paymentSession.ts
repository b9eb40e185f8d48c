import type { IntlShape } from "#brand/intl";
import { appMessages } from "#brand/messages/appMessages";
import type { CardField, SessionUpdate } from "./hostedSession";

/** What a page knows of the card that the guest enters at the gateway. */
export interface PaymentSession {
  /** The gateway's last good answer, whole; empty while the card isn't complete. */
  currentSessionInfo: SessionUpdate;
  fieldErrors: Partial<Record<CardField, string>>;
  generalError: string;
  /** The gateway holds a complete card. */
  readyToPurchase: boolean;
  /** The gateway has ended the session: the guest must start again. */
  sessionExpired: boolean;
  /** The gateway's fields are there, and its minutes run. */
  showCountdown: boolean;
}

export const NEW_PAYMENT_SESSION: PaymentSession = {
  currentSessionInfo: {},
  fieldErrors: {},
  generalError: "",
  readyToPurchase: false,
  sessionExpired: false,
  showCountdown: false,
};

const FIELD_ERROR_MESSAGES = {
  cardNumber: appMessages.cardNumberError,
  expiryYear: appMessages.expiryYearError,
  expiryMonth: appMessages.expiryMonthError,
  securityCode: appMessages.securityCodeError,
};

/** The session after the gateway's answer to a change. With `keepsFieldErrors` earlier ones stay until all is well. */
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
