import { settings } from "#core/settings";
import { appStart, locationChanged } from "#state/actions/app";
import { analyticsPageTypeForPath, getAnalyticsPageInfo } from "../analyticsPageInfo";
import { setAnalyticsScreenName, setAnalyticsUserProperties } from "../analyticsService";
import { adobeTrackPageView } from "../dataLayerEvents";
import { createReportingEpic, on, type ReportContext } from "./createReportingEpic";

const START_PATH = "/landing";

/**
 * Whether `appStart` has just reported the start page. The router then also reports a navigation to the start page,
 * which must not be counted as a second page view.
 */
let isStartPageReported = false;

export const pageViewAnalyticsEpic = createReportingEpic(
  "pageViewAnalyticsEpic",
  on(appStart.match, (_action, reportContext) => {
    setAnalyticsUserProperties({ ANALYTICS_CONFIG: settings.ANALYTICS_CONFIG });
    isStartPageReported = true;
    reportPageView(START_PATH, null, reportContext);
  }),
  on(locationChanged.match, ({ location: { pathname, search, hash } }, reportContext) => {
    const path = getTrackedPath(pathname);
    if (isStartPageReported && path === START_PATH) return;
    isStartPageReported = false;
    reportPageView(path, window.location.origin + path + search + hash, reportContext);
  }),
);

function getTrackedPath(pathname: string) {
  if (pathname.includes("/chat/conversation")) return "/chat/conversation";
  return pathname === "/" ? "/home" : pathname;
}

function reportPageView(path: string, url: string | null, { context, featureFlags }: ReportContext) {
  setAnalyticsScreenName(path);
  const { name, pageType, section, subsection } = getAnalyticsPageInfo(path, { day: getVoyageDay(path) });
  const page = {
    pageType: pageType ?? (name.split(":").at(-1) || analyticsPageTypeForPath(path)),
    section,
    subSection: subsection,
  };
  adobeTrackPageView(name, url, page, context, featureFlags, { skipDataLayerReset: true });
}

/** Returns the voyage day from a path, e.g. "5" in "/itinerary/5" or "3" in "…day-3". */
const getVoyageDay = (path: string) => (/day[_-]?(\d+)/i.exec(path) ?? /itinerary[/-]?(\d+)/i.exec(path))?.[1];
