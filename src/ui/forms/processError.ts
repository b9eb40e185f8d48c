import { appMessages } from "#brand/messages/appMessages";
import { isMessage } from "#brand/messages/isMessage";
import type { MessageDescriptor } from "#brand/messages/types";
import type { FormName } from "#core/formNames";
import { FORM_ERROR_MESSAGES, type FormErrorMessage, type FormErrorMessagesByCode } from "./formErrorMessages";

interface ResolvedFormError {
  /** A text of the catalogue, or the server's own. */
  error: MessageDescriptor | string;
  /** `mdcKey` is what the servers' people find the failure by. */
  values: { mdcKey?: string; optionalDataText?: string; secondaryStatusCode?: string | number; status?: number };
}

interface ProcessErrorOptions {
  formName?: string;
  offShip?: boolean;
}

interface ServerError {
  data?: unknown;
  status?: number;
  mdcKey?: string;
  name?: string;
  message?: string;
  optionalData?: Record<string, string> | null;
  secondaryStatusCode?: string | number;
}

/** What browsers and the app itself say when a request didn't get through. */
const noConnection =
  /no network|failed to fetch|load failed|network request failed|networkerror|timed out|timeout has occurred/;

function resolveNetworkVariant(entry: FormErrorMessage, offShip = false): MessageDescriptor {
  if (!("offShip" in entry)) return entry;
  return offShip ? entry.offShip : entry.ship;
}

/** All texts of one form by code: its own over those of every form. */
function errorMessagesFor(formName?: string, offShip?: boolean): Record<string, MessageDescriptor | undefined> {
  const entries: FormErrorMessagesByCode = {
    ...FORM_ERROR_MESSAGES.generic,
    ...FORM_ERROR_MESSAGES[formName as FormName],
  };
  return Object.fromEntries(
    Object.entries(entries).map(([code, entry]) => [code, resolveNetworkVariant(entry, offShip)]),
  );
}

/** What a guest reads when a form's submit has failed. */
export function processError(error: unknown, { formName, offShip }: ProcessErrorOptions = {}) {
  if (!error) return undefined;
  const failure = (typeof error === "object" ? error : { message: String(error) }) as ServerError;
  const isFromServer = !!failure.status || !!failure.data;
  // What answers with a mere text stands in front of our servers: none of it is meant for guests.
  const body = (isFromServer ? Object(failure.data) : failure) as ServerError;
  const toResolvedError = (
    found: ResolvedFormError["error"],
    values: ResolvedFormError["values"],
  ): ResolvedFormError => ({
    error: found,
    values,
  });

  // An answer that can't be read isn't our server's: a Wi-Fi that wants a sign-in puts its own page in the place.
  const isResponseUnreadable = failure.name === "SyntaxError" || failure.name === "TypeError";
  if (!isFromServer && (isResponseUnreadable || noConnection.test(String(failure.message).toLowerCase()))) {
    return toResolvedError(appMessages.networkProblem, { mdcKey: failure.mdcKey });
  }
  if (isMessage(failure)) return toResolvedError(failure, { mdcKey: failure.mdcKey });

  const { mdcKey, secondaryStatusCode = "", message } = body;
  const [optionalCode = "", optionalDataText = ""] = Object.entries(body.optionalData ?? {})[0] ?? [];
  const messagesByCode = errorMessagesFor(formName, offShip);
  const found =
    messagesByCode[optionalCode] ??
    messagesByCode[secondaryStatusCode] ??
    messagesByCode[failure.status ?? ""] ??
    (message || messagesByCode.generic);
  const shouldHideMdcKey = typeof found === "object" && found.id === appMessages.waitlistNoBookingsMatch.id;
  if (found) return toResolvedError(found, { mdcKey: shouldHideMdcKey ? "" : mdcKey });
  return toResolvedError(appMessages.unknownError, {
    mdcKey,
    optionalDataText,
    secondaryStatusCode,
    status: failure.status,
  });
}
