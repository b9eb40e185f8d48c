import type { Action } from "@reduxjs/toolkit";
import { settings } from "#core/settings";
import { appStart, locationChanged } from "#state/actions/app";
import { analyticsPageTypeForPath, getAnalyticsPageInfo } from "../analyticsPageInfo";
import { setAnalyticsScreenName, setAnalyticsUserProperties } from "../analyticsService";
import { adobeTrackPageView } from "../dataLayerEvents";
import { createReportingEpic } from "./createReportingEpic";

type Navigation = ReturnType<typeof appStart> | ReturnType<typeof locationChanged>;
const isNavigation = (action: Action): action is Navigation => appStart.match(action) || locationChanged.match(action);

function getTrackedPath(action: Navigation) {
  if (appStart.match(action)) return "/landing";
  const { pathname } = action.location;
  if (pathname.includes("/chat/conversation")) return "/chat/conversation";
  return pathname === "/" ? "/home" : pathname;
}

/** The voyage's day in "/itinerary/5" or "…day-3". */
const getVoyageDay = (path: string) => (/day[_-]?(\d+)/i.exec(path) ?? /itinerary[/-]?(\d+)/i.exec(path))?.[1];

/** The app starts on its first page before the router tells of it: that page counts once. */
let startPath: string | null = null;

export const pageViewAnalyticsEpic = createReportingEpic(
  "pageViewAnalyticsEpic",
  isNavigation,
  (action, { context, featureFlags }) => {
    const path = getTrackedPath(action);
    const isAppStart = appStart.match(action);
    if (isAppStart) setAnalyticsUserProperties({ ANALYTICS_CONFIG: settings.ANALYTICS_CONFIG });
    else if (path === startPath) return;
    startPath = isAppStart ? path : null;

    setAnalyticsScreenName(path);
    const { name, pageType, section, subsection } = getAnalyticsPageInfo(path, { day: getVoyageDay(path) });
    const page = {
      pageType: pageType ?? (name.split(":").at(-1) || analyticsPageTypeForPath(path)),
      section,
      subSection: subsection,
    };
    const url = isAppStart ? null : window.location.origin + path + action.location.search + action.location.hash;
    adobeTrackPageView(name, url, page, context, featureFlags, { skipDataLayerReset: true });
  },
);
