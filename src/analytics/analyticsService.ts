import { firebasePlugins } from "#native/firebasePlugins";
import { ANALYTICS_PARAMS } from "./analyticsVocabulary";

type Fields = Record<string, unknown>;

const isOnPhone = () => firebasePlugins.isAvailable("analytics");

/** A text as it is, anything else as JSON; "" for what has none. */
function asText(value: unknown) {
  if (typeof value === "string") return value;
  try {
    return JSON.stringify(value) ?? "";
  } catch {
    return "";
  }
}
export const truncateForAnalytics = (value: unknown, maxLength?: number) => asText(value).slice(0, maxLength);

const NUMBERS: readonly string[] = [ANALYTICS_PARAMS.QUANTITY, ANALYTICS_PARAMS.VALUE];
const toParameter = ([key, value]: [string, unknown]) => [
  key.slice(0, 40),
  NUMBERS.includes(key) ? value : truncateForAnalytics(value, 100),
];

/** Tells the analytics service what happened; too long names and values are cut. */
export function logAnalyticsEvent(name: string, parameters: Fields = {}) {
  const sent = Object.fromEntries(Object.entries(parameters).map(toParameter));
  if (isOnPhone()) firebasePlugins.logEvent(name.slice(0, 40), sent);
}
