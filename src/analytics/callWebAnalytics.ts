import type * as AnalyticsSdk from "@firebase/analytics";
import { logApp } from "#core/loggers";
import { settings } from "#core/settings";

type AnalyticsCall = (sdk: typeof AnalyticsSdk, analytics: AnalyticsSdk.Analytics) => void;

async function startWebAnalytics() {
  const [response, { initializeApp }, sdk] = await Promise.all([
    fetch(settings.WEB_ANALYTICS_CONFIG_URL),
    import("@firebase/app"),
    import("@firebase/analytics"),
  ]);
  // The app reports page views itself, so turn off the SDK's automatic page views.
  const config = { send_page_view: false };
  return { sdk, analytics: sdk.initializeAnalytics(initializeApp(await response.json()), { config }) };
}

let analyticsPromise: ReturnType<typeof startWebAnalytics> | undefined;

/**
 * Calls the analytics service from a browser. Loads its SDK on the first call. Does nothing if the service isn't
 * configured.
 */
export async function callWebAnalytics(call: AnalyticsCall) {
  if (!settings.WEB_ANALYTICS_CONFIG_URL) return;
  try {
    analyticsPromise ??= startWebAnalytics();
    const { sdk, analytics } = await analyticsPromise;
    call(sdk, analytics);
  } catch (error) {
    analyticsPromise = undefined;
    logApp("Can't reach the analytics service", error);
  }
}
