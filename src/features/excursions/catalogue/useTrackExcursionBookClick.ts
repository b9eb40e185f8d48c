import { useStore } from "react-redux";
import { useLocation } from "react-router";
import { getAnalyticsPageInfo } from "#analytics/analyticsPageInfo";
import type { AnalyticsProduct } from "#analytics/dataLayerEvents";
import { useAdobeAnalytics } from "#analytics/useAdobeAnalytics";
import type { RootState } from "#state/RootState";
import { buildExcursionAnalyticsProduct } from "../buildExcursionAnalyticsProduct";
import type { DatedExcursion } from "../selectors";

/** Returns a function that reports a click on an excursion's "Book now" button to the analytics service. */
export function useTrackExcursionBookClick() {
  const { trackLinkClickWithReset } = useAdobeAnalytics();
  const store = useStore<RootState>();
  const { name } = getAnalyticsPageInfo(useLocation().pathname);
  return (path: string, excursion: DatedExcursion, own?: AnalyticsProduct) =>
    trackLinkClickWithReset("book now", path, name, {
      ...buildExcursionAnalyticsProduct(store.getState(), excursion),
      ...own,
    });
}
