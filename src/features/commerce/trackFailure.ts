import { getAnalyticsPageInfo } from "#analytics/analyticsPageInfo";
import { whenReporting } from "#analytics/whenReporting";
import type { RootState } from "#state/RootState";
import { selectFeatureFlags } from "#state/selectors/app";
import { selectCartItemList } from "#state/selectors/cruise";

type Trackers = typeof import("#analytics/reports").trackers;
type Current = Parameters<Trackers["trackError"]>[0];

/** What goes wrong in a report mustn't keep the guest's form from its answer. */
export const tellReports = (
  state: RootState,
  warning: string,
  track: (trackers: Trackers, current: Current, page: string) => void,
) =>
  whenReporting(({ trackers, selectAnalyticsContext }) => {
    try {
      const { name } = getAnalyticsPageInfo(state.router.location?.pathname ?? "/");
      track(trackers, [selectAnalyticsContext(state), selectFeatureFlags(state)], name);
    } catch (error) {
      console.warn(warning, error);
    }
  });

export function trackAddToCartFailure(error: unknown, state: RootState, form: string, data: unknown) {
  const { items, cartItems, excursionCartItems } = (data ?? {}) as Record<string, unknown>;
  const attempted = [items, cartItems, excursionCartItems].find(Array.isArray);
  const extra = {
    checkoutStep: "add-to-cart",
    formName: form || null,
    attemptedItemCount: attempted ? attempted.length : null,
  };
  tellReports(state, "[adobeTrackError] Failed to track add-to-cart error:", ({ trackError }, current, page) =>
    trackError(current, "product", error, null, null, page, extra),
  );
}

export function trackCheckoutFailure(error: unknown, state: RootState, form: string) {
  const checkout = { formName: form || null, cartItemCount: selectCartItemList(state).length, totalAmount: null };
  tellReports(
    state,
    "[adobeTrackCheckoutError] Failed to track checkout error:",
    ({ trackCheckoutError }, current, page) => trackCheckoutError(current, error, page, checkout),
  );
}
