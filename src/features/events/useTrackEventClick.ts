import { useCallback } from "react";
import { useLocation } from "react-router";
import { getAnalyticsPageInfo } from "#analytics/analyticsPageInfo";
import { buildComponentName } from "#analytics/buildComponentName";
import { useAdobeAnalytics } from "#analytics/useAdobeAnalytics";
import { htmlToPlainText } from "#core/htmlToPlainText";

/** Returns a function that reports a tap on an event to the analytics service. */
export function useTrackEventClick() {
  const { trackLinkClick } = useAdobeAnalytics();
  const { pathname } = useLocation();
  const { name: page } = getAnalyticsPageInfo(pathname);
  return useCallback(
    (label: string, { id, title, action }: { id?: string | number; title?: string; action?: string }) =>
      // Report the tap in a timeout so that the app can respond to it first.
      setTimeout(() =>
        trackLinkClick(label, pathname, page, {
          component: { name: buildComponentName(page, label) },
          ctaLabel: label,
          eventId: id,
          eventTitle: title ? htmlToPlainText(title) : null,
          ...(action && { action }),
        }),
      ),
    [trackLinkClick, pathname, page],
  );
}
