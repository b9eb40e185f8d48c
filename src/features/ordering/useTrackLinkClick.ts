import { useCallback } from "react";
import { useLocation } from "react-router";
import { getAnalyticsPageInfo } from "#analytics/analyticsPageInfo";
import { buildComponentName } from "#analytics/buildComponentName";
import { useAdobeAnalytics } from "#analytics/useAdobeAnalytics";

/**
 * Returns a function that tracks a tap on a link. `part` is the link's name in analytics, and defaults to the label.
 */
export function useTrackLinkClick() {
  const { trackLinkClick } = useAdobeAnalytics();
  const { name: page } = getAnalyticsPageInfo(useLocation().pathname);
  return useCallback(
    (label: string, link: string | undefined, extra: Record<string, unknown> = {}, part = label) =>
      trackLinkClick(label, link, page, { component: { name: buildComponentName(page, part) }, ...extra }),
    [trackLinkClick, page],
  );
}
