import { redactCredentials } from "./redactCredentials";

export const LOG_CATEGORIES = {
  "APP:APP": "app:app",
  "APP:EPIC": "app:epic",
  "APP:FCM": "app:notifications:fcm",
  "APP:FEATURE_STATE": "app:featureState",
  "APP:FILE": "app:file",
  "APP:NETWORK": "app:network",
  "APP:NOTIFICATIONS": "app:notifications",
  "APP:STORE": "app:store",
  "APP:RESPONSYS": "app:notifications:responsys",
  "APP:TELEMETRY": "app:telemetry",
} as const;

/** Log categories that are enabled. The diagnostics page changes this list, then reloads the app. */
const enabledCategories = localStorage.getItem("debug")?.split(",") ?? [];

/**
 * Creates a log function, which removes credentials from the values. If a value is expensive to compute, pass a
 * function that returns it. The function is only called if the log category is enabled.
 */
function createLogger(category: string): (message: string, ...values: unknown[]) => void {
  if (!enabledCategories.includes(category)) return () => {};
  return (message: string, ...values: unknown[]) => {
    const resolvedValues = values.map((value) => (typeof value === "function" ? value() : value));
    const [text, ...redacted] = redactCredentials([message, ...resolvedValues]);
    console.log(`${category} ${text}`, ...redacted);
  };
}

export const logApp = createLogger(LOG_CATEGORIES["APP:APP"]);
export const logEpic = createLogger(LOG_CATEGORIES["APP:EPIC"]);
export const logFcm = createLogger(LOG_CATEGORIES["APP:FCM"]);
export const logFeatureState = createLogger(LOG_CATEGORIES["APP:FEATURE_STATE"]);
export const logFile = createLogger(LOG_CATEGORIES["APP:FILE"]);
export const logNetwork = createLogger(LOG_CATEGORIES["APP:NETWORK"]);
export const logNotifications = createLogger(LOG_CATEGORIES["APP:NOTIFICATIONS"]);
export const logStore = createLogger(LOG_CATEGORIES["APP:STORE"]);
