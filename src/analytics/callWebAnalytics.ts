import type * as AnalyticsSdk from "@firebase/analytics";
import { logApp } from "#core/loggers";
import { settings } from "#core/settings";

type AnalyticsCall = (sdk: typeof AnalyticsSdk, analytics: AnalyticsSdk.Analytics) => void;

async function start() {
  const [response, { initializeApp }, sdk] = await Promise.all([
    fetch(settings.WEB_ANALYTICS_CONFIG_URL),
    import("@firebase/app"),
    import("@firebase/analytics"),
  ]);
  // The app names its pages itself.
  const config = { send_page_view: false };
  return { sdk, analytics: sdk.initializeAnalytics(initializeApp(await response.json()), { config }) };
}

let analyticsPromise: ReturnType<typeof start> | undefined;

/** The analytics service in a browser. Its library comes at the first use, and only to an installation with an account. */
export async function callWebAnalytics(tell: AnalyticsCall) {
  if (!settings.WEB_ANALYTICS_CONFIG_URL) return;
  try {
    analyticsPromise ??= start();
    const { sdk, analytics } = await analyticsPromise;
    tell(sdk, analytics);
  } catch (error) {
    analyticsPromise = undefined;
    logApp("The analytics service isn't reached", error);
  }
}
