import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { FeatureFlags } from "#core/featureFlags/featureFlagKeys";
import { getAnalyticsPageInfo } from "./analyticsPageInfo";
import { buildComponentName } from "./buildComponentName";
import { adobeSetUser } from "./dataLayer";
import {
  adobeTrackAddToCart,
  adobeTrackButtonClick,
  adobeTrackFormError,
  adobeTrackLinkClickWithReset,
  adobeTrackPageView,
  adobeTrackProductDetailView,
} from "./dataLayerEvents";
import { adobeTrackError, extractErrorCode } from "./errorEvents";

const flags = { ADOBE_ANALYTICS: true };
/** Returns the names of the viewed pages and other events in the data layer. */
const getEventNames = () => window.adobeDataLayer?.map(({ event, page }) => (page as { name?: string })?.name ?? event);
const getLastEvent = () => (window.adobeDataLayer?.at(-1) ?? {}) as Record<string, Record<string, unknown>>;

beforeEach(() => {
  vi.useFakeTimers();
  window.adobeDataLayer = [];
  window.__adobeLastPageViewName = null;
  window.__adobePreserveLinkClickForUrl = null;
});
afterEach(() => vi.useRealTimers());

test.each([
  ["/", "homepage", "home", null],
  ["/itinerary", "itinerary:day-3", "itinerary", "day-3"],
  ["/dining", "dining", "dining", null],
  ["/dining/R42/confirm", "dining:confirm", "dining", "confirm"],
  ["/spa/massage/T1/book", "spa:book", "spa", "book"],
  ["/spa/massage/book", "spa:treatment-detail", "spa", "treatment-detail"],
  ["/venues/12/order/confirmation", "order-now:confirmation", "order-now", "confirmation"],
  ["/chat/conversation/42", "chat:conversation:42", "other", null],
  ["/Dining/", "Dining:", "other", null],
])("reports the path %s to analytics as the page %s", (path, name, section, subsection) => {
  expect(getAnalyticsPageInfo(path, { day: 3 })).toMatchObject({ name: `tidewell:${name}`, section, subsection });
});

test("builds a component's name for analytics from the page name and the label", () => {
  expect(buildComponentName("tidewell:Dining:menu", " Reserve  Now ")).toBe("dining:menu:reserve now");
  expect(buildComponentName(null, "More")).toBe("more");
});

test("a page view clears the data layer, except for the link click that opened the page", () => {
  const view = (name: string, url: string) => adobeTrackPageView(name, url, {}, null, flags);
  view("a", "/a");
  adobeTrackButtonClick("b", null, null, {}, null, flags);
  expect(getEventNames()).toEqual(["a", "button-click"]);
  view("a", "/a");
  expect(getEventNames()).toEqual(["a"]);
  view("a", "/a");
  expect(getEventNames()).toEqual([]);
  adobeTrackLinkClickWithReset("Book", "/spa/book", "a", null, null, flags);
  view("spa", "/spa/book?day=2");
  expect(getEventNames()).toEqual(["a", "spa"]);
  view("c", "/c");
  expect(getEventNames()).toEqual(["c"]);
});

test("sends no analytics events without the ADOBE_ANALYTICS flag", () => {
  for (const featureFlags of [null, {}, { ADOBE_ANALYTICS: false }] as (FeatureFlags | null)[]) {
    adobeTrackButtonClick("b", null, null, {}, null, featureFlags);
    adobeTrackPageView("a", null, {}, null, featureFlags);
  }
  expect(getEventNames()).toEqual([]);
  expect(window.__adobeLastPageViewName).toBeNull();
});

test.each([
  [{ productType: "shorex", numberOfGuests: 0 }, {}, { products: { productType: "EXCURSION", numberOfGuest: 0 } }],
  [{ productType: "spa" }, { cartItemType: "EXCURSION" }, { products: { productType: "SPA" } }],
  [{ productType: "wine", price: 20 }, { shelf: 3 }, { product: { price: 20, quantity: 1, shelf: 3 } }],
])("selects the add-to-cart event's fields by product type: %o", (product, extra, event) => {
  adobeTrackAddToCart(product, extra, null, flags);
  expect(getLastEvent()).toMatchObject(event);
});

test("a product page sends its normal page view before its product view", async () => {
  adobeTrackProductDetailView({ productType: "order-now", discount: "  " }, null, {}, null, flags);
  adobeTrackPageView("venue", null, {}, null, flags);
  await Promise.resolve();
  expect(getEventNames()).toEqual(["venue", "tidewell:ordernow:product:detail screen"]);
  expect(getLastEvent().products).toEqual({
    productId: null,
    productName: null,
    productType: "ORDER NOW",
    productPrice: null,
  });
});

test("reports a form error's message to analytics", () => {
  const messageOf = (error: unknown) => {
    adobeTrackFormError("LOGIN", undefined, error, null, {}, null, flags);
    return getLastEvent().form?.errorMessage;
  };
  expect(messageOf({ id: "a", defaultMessage: "x".repeat(300) })).toBe("x".repeat(200));
  expect(messageOf(new Error("Failed"))).toBe("Failed");
  expect(messageOf("")).toBeUndefined();
});

test("doesn't push the same guest data to the data layer twice", () => {
  const options = { fidelioId: "7", featureFlags: flags };
  adobeSetUser({ AGE: 40, GENDER: "F" }, options);
  adobeSetUser({ GENDER: "F", AGE: 40 }, options);
  expect(window.adobeDataLayer).toHaveLength(1);
  adobeTrackPageView("a", null, {}, null, flags);
  adobeSetUser({ AGE: 40 }, { featureFlags: flags });
  expect(getLastEvent().user).toEqual({ AGE: 40 });
});

test.each([
  ["Failed to fetch", "NETWORK_ERROR"],
  [{ name: "AbortError" }, "NETWORK_ERROR"],
  [{ status: 500, data: { secondaryStatusCode: "1003" } }, "1003"],
  [{ error: { status: 500 } }, "500"],
  [{ code: 0, status: 0 }, null],
])("extracts an error code from %o: %s", (error, code) => {
  expect(extractErrorCode(error)).toBe(code);
});

test("doesn't report a product error if a client error with the same message follows", () => {
  const fail = (type: "client" | "product", message: string) =>
    adobeTrackError(type, { message }, null, null, "p", {}, null, flags);
  const errors: unknown[] = [];
  window.adobeDataLayer = Object.assign([], {
    push: (entry: { error: { errorMessage: string; errorType: string } }) => {
      errors.push(`${entry.error.errorType} ${entry.error.errorMessage}`);
      window.__adobeLastPageViewName = null;
    },
  }) as never;

  fail("product", "A");
  vi.advanceTimersByTime(100);
  fail("client", "a ");
  vi.advanceTimersByTime(1000);
  fail("product", "A");
  fail("product", "B");
  vi.advanceTimersByTime(1100);
  fail("product", "A");
  expect(errors).toEqual(["client a ", "product B"]);
  vi.advanceTimersByTime(150);
  expect(errors).toEqual(["client a ", "product B", "product A"]);
});

test("derives an error's type from its HTTP status", () => {
  const typeOf = (status?: number) => {
    window.__adobeLastPageViewName = null;
    adobeTrackError(null, { status, message: `${status}` }, null, null, "p", {}, null, flags);
    vi.advanceTimersByTime(150);
    return getLastEvent().error?.errorType;
  };
  expect([404, 400, 422, 503, 302, undefined].map(typeOf)).toEqual([
    "client",
    "product",
    "product",
    "server",
    "product",
    "product",
  ]);
});
