import { appMessages } from "#brand/messages/appMessages";
import { isMessage } from "#brand/messages/isMessage";
import type { MessageDescriptor } from "#brand/messages/types";
import type { ServerError } from "#core/ApiError";
import type { FormName } from "#core/formNames";
import { FORM_ERROR_MESSAGES, type FormErrorMessage, type FormErrorMessagesByCode } from "./formErrorMessages";

interface ResolvedFormError {
  /** Message from `appMessages`, or the server's own message. */
  error: MessageDescriptor | string;
  /**
   * `mdcKey` is the server's correlation id for the failure. The guest sees it after the message. The other values are
   * only set for `unknownError`, whose text doesn't contain them at the moment.
   */
  values: { mdcKey?: string; optionalDataText?: string; secondaryStatusCode?: string | number; status?: number };
}

interface ProcessErrorOptions {
  formName?: string;
  offShip?: boolean;
}

/**
 * Error from a request. If the server responded, `data` is the response's body. Otherwise, the error itself may have
 * the fields of a `ServerError`, e.g. `message`.
 */
interface SubmitError extends ServerError {
  name?: string;
  status?: number;
  data?: unknown;
}

/** Error messages from browsers, and from the app itself, for a request that got no response. */
const NO_CONNECTION_PATTERN =
  /no network|failed to fetch|load failed|network request failed|networkerror|timed out|timeout has occurred/;

/**
 * Whether a request didn't reach our servers. This includes responses that can't be parsed, because a Wi-Fi network
 * that requires a sign-in responds with its own page.
 */
const isConnectionFailure = ({ name, message }: SubmitError) =>
  name === "SyntaxError" || name === "TypeError" || NO_CONNECTION_PATTERN.test(String(message).toLowerCase());

function resolveNetworkVariant(entry: FormErrorMessage, offShip = false): MessageDescriptor {
  if (!("offShip" in entry)) return entry;
  return offShip ? entry.offShip : entry.ship;
}

/** Returns a form's messages by error code. They include the shared messages that the form doesn't override. */
function errorMessagesFor(formName?: string, offShip?: boolean): Record<string, MessageDescriptor | undefined> {
  const entries: FormErrorMessagesByCode = {
    ...FORM_ERROR_MESSAGES.generic,
    ...FORM_ERROR_MESSAGES[formName as FormName],
  };
  return Object.fromEntries(
    Object.entries(entries).map(([code, entry]) => [code, resolveNetworkVariant(entry, offShip)]),
  );
}

/** Returns the message that the guest sees when a form couldn't be submitted. */
export function processError(
  error: unknown,
  { formName, offShip }: ProcessErrorOptions = {},
): ResolvedFormError | undefined {
  if (!error) return undefined;
  const failure = (typeof error === "object" ? error : { message: String(error) }) as SubmitError;
  const isFromServer = !!failure.status || !!failure.data;
  if (!isFromServer && isConnectionFailure(failure)) {
    return { error: appMessages.networkProblem, values: { mdcKey: failure.mdcKey } };
  }
  if (isMessage(failure)) return { error: failure, values: { mdcKey: failure.mdcKey } };

  // A plain string comes from a proxy in front of our servers. Ignore it, because it isn't meant for guests.
  const body = (isFromServer ? Object(failure.data) : failure) as ServerError;
  const { mdcKey, secondaryStatusCode = "", message } = body;
  // The key of the first entry is usually an error code, e.g. "SHOP-4009".
  const [optionalCode = "", optionalDataText = ""] = Object.entries(body.optionalData ?? {})[0] ?? [];
  const messagesByCode = errorMessagesFor(formName, offShip);
  const matchingMessage =
    messagesByCode[optionalCode] ??
    messagesByCode[secondaryStatusCode] ??
    messagesByCode[failure.status ?? ""] ??
    (message || messagesByCode.generic);
  if (!matchingMessage) {
    const values = { mdcKey, optionalDataText, secondaryStatusCode, status: failure.status };
    return { error: appMessages.unknownError, values };
  }
  const shouldHideMdcKey =
    typeof matchingMessage === "object" && matchingMessage.id === appMessages.waitlistNoBookingsMatch.id;
  return { error: matchingMessage, values: { mdcKey: shouldHideMdcKey ? "" : mdcKey } };
}
