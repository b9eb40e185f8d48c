import { type AnalyticsPageInfo, getAnalyticsPageInfo } from "./analyticsPageInfo";
import { adobePushEvent } from "./dataLayer";
import type { TrackingArguments } from "./dataLayerEvents";

/**
 * "product" means that a server call, a purchase or another epic failed. "client" means any other error, e.g. a failed
 * sign-in, a crashed screen or a missing page. "server" is only used if the caller gives no type and the status is 500
 * or higher.
 */
type ErrorType = "client" | "product" | "server";

/** Error from a server, a request or a `throw`. Some errors contain another error in `error` or `data`. */
interface ErrorRecord {
  status?: number;
  secondaryStatusCode?: string | number;
  code?: string | number;
  errorCode?: string | number;
  message?: string;
  errorMessage?: string;
  name?: string;
  method?: string;
  apiPath?: string;
  data?: Pick<ErrorRecord, "secondaryStatusCode" | "code" | "message"> | null;
  error?: ErrorRecord | null;
}
const toErrorRecord = (error: unknown): ErrorRecord =>
  typeof error === "string" ? { message: error } : ((error ?? {}) as ErrorRecord);

const NETWORK_ERROR_PATTERN = /failed to fetch|networkerror|network error|cors|timeout/i;
const NETWORK_ERROR_NAMES = ["TypeError", "NetworkError", "AbortError"];

export function extractErrorCode(failure: unknown): string | number | null {
  const error = toErrorRecord(failure);
  const innerError: ErrorRecord = error.error || error.data || {};
  const records = [error.data, innerError.data, error, innerError];
  const findValue = (field: "secondaryStatusCode" | "code") => records.map((record) => record?.[field]).find(Boolean);
  const code = findValue("secondaryStatusCode") || findValue("code") || error.errorCode || innerError.errorCode;
  if (code) return code;
  const status = error.status || innerError.status;
  if (status) return `${status}`;
  const message = error.message || error.error?.message || "";
  const name = error.name || error.error?.name || "";
  return NETWORK_ERROR_PATTERN.test(message) || NETWORK_ERROR_NAMES.includes(name) ? "NETWORK_ERROR" : null;
}

function extractErrorMessage(failure: unknown) {
  const error = toErrorRecord(failure);
  const message = error.data?.message || error.message || error.errorMessage || error.error?.message;
  return message ? `${message}`.slice(0, 500) : null;
}

function getErrorType({ status }: ErrorRecord): ErrorType {
  if (!status || status < 400) return "product";
  if (status >= 500) return "server";
  return status === 400 || status === 422 ? "product" : "client";
}

const ERROR_DEDUPE_WINDOW_MS = 2000;
/**
 * Delay before a product error is reported. If a client error with the same message follows within this time, only the
 * client error is reported.
 */
const PRODUCT_ERROR_DELAY_MS = 150;

/** Client errors of the last two seconds, by message and page, with the timers that remove them. */
const recentClientErrors = new Map<string, ReturnType<typeof setTimeout>>();

function rememberClientError(key: string) {
  clearTimeout(recentClientErrors.get(key));
  recentClientErrors.set(
    key,
    setTimeout(() => recentClientErrors.delete(key), ERROR_DEDUPE_WINDOW_MS),
  );
}

/** Sends an error report. Drops a product error if a client error with the same key is reported at about the same time. */
function sendWithoutDuplicates(type: ErrorType, key: string, send: () => void) {
  if (type !== "product") {
    send();
    if (type === "client") rememberClientError(key);
    return;
  }
  if (recentClientErrors.has(key)) return;
  setTimeout(() => {
    if (!recentClientErrors.has(key)) send();
  }, PRODUCT_ERROR_DELAY_MS);
}

/**
 * Reports an error as a page view of the page where it occurred. If `errorType`, `errorCode` or `errorMessage` is null,
 * it is determined from `failure`.
 */
export function adobeTrackError(
  errorType?: ErrorType | null,
  failure?: unknown,
  errorCode?: string | number | null,
  errorMessage?: string | null,
  ...[pageName, extra, context, featureFlags]: TrackingArguments
) {
  const message = errorMessage || extractErrorMessage(failure);
  const type = errorType ?? getErrorType(toErrorRecord(failure));
  const page: Partial<AnalyticsPageInfo> = pageName ? { name: pageName } : getAnalyticsPageInfo(location.pathname);
  // The products are on the same level as the error. All other extra fields are details of the error.
  const { products, ...details } = extra ?? {};
  const event = {
    event: "page-view",
    page: { ...page, pageType: page.type, url: location.href },
    ...(products ? { products } : {}),
    error: {
      errorCode: `${errorCode || extractErrorCode(failure) || ""}`,
      errorMessage: message || "An unknown error occurred",
      errorType: type,
    },
    ...(Object.keys(details).length > 0 && { errorDetails: details }),
  };
  const send = () => adobePushEvent(event, context, { featureFlags });
  const key = [message ?? "", page.name ?? ""].map((text) => text.trim().toLowerCase()).join("|");
  sendWithoutDuplicates(type, key, send);
}

export function adobeTrackApiError(
  error: unknown,
  apiPath?: string | null,
  ...[pageName, extra, ...current]: TrackingArguments
) {
  const request = toErrorRecord(error);
  const details = { apiPath: apiPath || request.apiPath || null, requestMethod: request.method || null, ...extra };
  adobeTrackError("product", error, null, null, pageName, details, ...current);
}

export const adobeTrackCheckoutError = (error: unknown, ...[pageName, checkout, ...current]: TrackingArguments) => {
  const details = { checkoutStep: null, cartItemCount: null, totalAmount: null, ...checkout };
  adobeTrackError("product", error, null, null, pageName, details, ...current);
};

export const adobeTrackPageLoadError = (error: unknown, ...[pageName, extra, ...current]: TrackingArguments) =>
  adobeTrackError("client", error, null, null, pageName, { loadType: "initial", ...extra }, ...current);

export const adobeTrackValidationError = (
  error: unknown,
  formName?: string | null,
  fieldName?: string | null,
  ...[pageName, extra, ...current]: TrackingArguments
) => adobeTrackError("client", error, null, null, pageName, { formName, fieldName, ...extra }, ...current);
