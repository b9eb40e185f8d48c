import { trackFromEpic } from "#analytics/trackFromEpic";
import type { RootState } from "#state/RootState";
import { selectCartItemList } from "#state/selectors/cruise";

export function trackAddToCartFailure(error: unknown, state: RootState, form: string, data: unknown) {
  const { items, cartItems, excursionCartItems } = (data ?? {}) as Record<string, unknown>;
  const attemptedItems = [items, cartItems, excursionCartItems].find(Array.isArray);
  const extra = {
    checkoutStep: "add-to-cart",
    formName: form || null,
    attemptedItemCount: attemptedItems ? attemptedItems.length : null,
  };
  trackFromEpic(state, "[adobeTrackError] Failed to track add-to-cart error:", ({ trackError }, current, page) =>
    trackError(current, "product", error, null, null, page, extra),
  );
}

export function trackCheckoutFailure(error: unknown, state: RootState, form: string) {
  const checkout = { formName: form || null, cartItemCount: selectCartItemList(state).length, totalAmount: null };
  trackFromEpic(
    state,
    "[adobeTrackCheckoutError] Failed to track checkout error:",
    ({ trackCheckoutError }, current, page) => trackCheckoutError(current, error, page, checkout),
  );
}
