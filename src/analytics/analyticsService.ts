import { redactCredentials } from "#core/redactCredentials";
import { firebasePlugins } from "#native/firebasePlugins";
import { ANALYTICS_PARAMS, ANALYTICS_USER_PROPERTIES } from "./analyticsVocabulary";
import { callWebAnalytics } from "./callWebAnalytics";

type Fields = Record<string, unknown>;

/** Length limits of the analytics service. */
const MAX_NAME_LENGTH = 40;
const MAX_VALUE_LENGTH = 100;
const MAX_USER_PROPERTY_LENGTH = 36;

const hasNativeAnalytics = () => firebasePlugins.isAvailable("analytics");

/** Returns strings unchanged and converts other values to JSON. Missing values become "null". */
function toAnalyticsString(value: unknown) {
  if (typeof value === "string") return value;
  try {
    return JSON.stringify(value ?? null) ?? "null";
  } catch {
    return "null";
  }
}

const truncateForAnalytics = (value: unknown, maxLength?: number) => toAnalyticsString(value).slice(0, maxLength);

const NUMERIC_PARAMS: readonly string[] = [ANALYTICS_PARAMS.QUANTITY, ANALYTICS_PARAMS.VALUE];

/** Reports an event to the analytics service. Shortens names and values to the service's limits. */
export function logAnalyticsEvent(eventName: string, parameters: Fields = {}) {
  const name = eventName.slice(0, MAX_NAME_LENGTH);
  const truncatedParameters = Object.fromEntries(
    Object.entries(redactCredentials(parameters)).map(([key, value]) => [
      key.slice(0, MAX_NAME_LENGTH),
      NUMERIC_PARAMS.includes(key) ? value : truncateForAnalytics(value, MAX_VALUE_LENGTH),
    ]),
  );
  if (hasNativeAnalytics()) firebasePlugins.logEvent(name, truncatedParameters);
  else callWebAnalytics((sdk, analytics) => sdk.logEvent(analytics, name, truncatedParameters));
}

/** Reports an error that the app has caught: as a crash report on a phone, and as an event in a browser. */
export function logCaughtError(caught: unknown) {
  const [error] = redactCredentials([caught]);
  if (firebasePlugins.isAvailable("crashlytics")) {
    firebasePlugins.logError(truncateForAnalytics(error));
    return;
  }
  const fields =
    typeof error === "string"
      ? { error: error.slice(0, MAX_VALUE_LENGTH) }
      : Object.fromEntries(Object.entries(error ?? {}).map(([key, value]) => [key, truncateForAnalytics(value)]));
  callWebAnalytics((sdk, analytics) => sdk.logEvent(analytics, "CAUGHT_ERROR", fields));
}

export function setCrashReportUserId(id?: string | null) {
  if (firebasePlugins.isAvailable("crashlytics")) firebasePlugins.setCrashlyticsUserId(id ?? "");
}

export function setAnalyticsScreenName(screenName: string) {
  if (hasNativeAnalytics()) firebasePlugins.setScreenName(screenName);
  else callWebAnalytics((sdk, analytics) => sdk.logEvent(analytics, "page_view", { screenName } as object));
}

/** Sets the guest's id. Null removes the previous guest's id so that it isn't used for the next guest. */
export function setAnalyticsUserId(id: string | null) {
  if (hasNativeAnalytics()) firebasePlugins.setUserId(id);
  else callWebAnalytics((sdk, analytics) => sdk.setUserId(analytics, id));
}

export function setAnalyticsUserProperties(properties: Fields) {
  if (!hasNativeAnalytics()) {
    callWebAnalytics((sdk, analytics) => sdk.setUserProperties(analytics, properties));
    return;
  }
  for (const [key, value] of Object.entries(properties)) firebasePlugins.setUserProperty(key, toAnalyticsString(value));
}

export const getMessagingToken = async () =>
  firebasePlugins.isAvailable("messaging") ? firebasePlugins.getToken() : null;

/** Stores the push token in user properties. Splits the token, because the length of a property is limited. */
export function setMessagingTokenProperties(token?: string | null) {
  if (!hasNativeAnalytics() || !token) return;
  const pieces = token.match(new RegExp(`.{1,${MAX_USER_PROPERTY_LENGTH}}`, "gs")) ?? [];
  setAnalyticsUserProperties(
    Object.fromEntries(pieces.map((piece, index) => [`${ANALYTICS_USER_PROPERTIES.FIREBASE_TOKEN}_${index}`, piece])),
  );
}
