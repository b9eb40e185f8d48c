import type { FeatureFlags } from "#core/featureFlags/featureFlagKeys";
import { PAGE_NAME_PREFIX } from "./analyticsPageInfo";
import { adobePushEvent, adobeResetDataLayer, type DataLayerOptions } from "./dataLayer";
import type { AnalyticsContext } from "./selectAnalyticsContext";

type Fields = Record<string, unknown>;
type NullableString = string | null;

/** The last two arguments of the functions below. Without feature flags, no event is sent. */
export type ContextArguments = [context?: AnalyticsContext | null, featureFlags?: FeatureFlags | null];
/**
 * The last arguments of most functions below. `pageName` is the current page, and `extra` has additional fields for the
 * event.
 */
export type TrackingArguments = [pageName?: NullableString, extra?: Fields, ...current: ContextArguments];

/**
 * Product in a report. Set `price` and `numberOfGuests`: `productPrice` and `numberOfGuest` mean the same, but some of
 * the functions below ignore them.
 */
export interface AnalyticsProduct {
  productId?: NullableString;
  productName?: NullableString;
  productType?: NullableString;
  category?: NullableString;
  day?: NullableString;
  discount?: string | number;
  numberOfGuest?: number | null;
  numberOfGuests?: number | null;
  quantity?: number;
  port?: NullableString;
  portCode?: NullableString;
  price?: string | number | null;
  productPrice?: string | number | null;
  time?: NullableString;
}

const omitEmpty = (fields: Fields) => Object.fromEntries(Object.entries(fields).filter(([, value]) => value));

const buildPageField = (pageName?: NullableString) =>
  pageName ? { page: { name: pageName, url: window.location.href } } : {};

interface EventOptions extends DataLayerOptions {
  /** Data about the guest and the voyage. Also called `context`. */
  metadata?: AnalyticsContext | null;
}

export function adobeTrackEvent(eventName: string, data: Fields = {}, { metadata, ...options }: EventOptions = {}) {
  adobePushEvent({ event: eventName, ...data }, metadata, options);
}

function track(
  event: string,
  block: string,
  fields: Fields,
  ...[pageName, extra, metadata, featureFlags]: TrackingArguments
) {
  adobeTrackEvent(event, { [block]: { ...fields, ...extra }, ...buildPageField(pageName) }, { metadata, featureFlags });
}

/** Creates a function that reports an event with a name and one additional field. */
const createNamedEventTracker =
  (event: string, block: string, detailField: string) =>
  (name: string, detail?: NullableString, ...rest: TrackingArguments) =>
    track(event, block, { name, ...omitEmpty({ [detailField]: detail }) }, ...rest);

export const adobeTrackButtonClick = createNamedEventTracker("button-click", "button", "action");
export const adobeTrackBannerView = createNamedEventTracker("banner-view", "banner", "type");
export const adobeTrackFormOpen = createNamedEventTracker("form-open", "form", "type");
export const adobeTrackFormSubmit = createNamedEventTracker("form-submit", "form", "type");
export const adobeTrackFormSubmitSuccess = createNamedEventTracker("form-submit-success", "form", "type");
export const adobeTrackModalView = createNamedEventTracker("modal-view", "modal", "type");
export const adobeTrackDrawerView = createNamedEventTracker("drawer-view", "drawer", "position");

export const adobeTrackReservationSubmit = (name: string, ...rest: TrackingArguments) =>
  track("reservation-submit", "reservation", { name }, ...rest);

export const adobeTrackPromoCode = (code: string, ...rest: TrackingArguments) =>
  track("promo-code", "promo", { code }, ...rest);

export const adobeTrackImageLinkClick = (
  name: string,
  url?: NullableString,
  linkUrl?: NullableString,
  ...rest: TrackingArguments
) => track("image-link", "image", { name, ...omitEmpty({ url, linkUrl }) }, ...rest);

export const adobeTrackVideoLinkClick = (
  name: string,
  url?: NullableString,
  linkUrl?: NullableString,
  ...rest: TrackingArguments
) => track("video-link", "video", { name, ...omitEmpty({ url, linkUrl }) }, ...rest);

export const adobeTrackDropdownClick = (
  name: string,
  action = "select",
  selectedValue?: unknown,
  ...rest: TrackingArguments
) => track("dropdown-click", "dropdown", { name, action, ...omitEmpty({ selectedValue }) }, ...rest);

export const adobeTrackSearch = (term: string, category?: NullableString, ...rest: TrackingArguments) =>
  track("search", "search", { term, ...omitEmpty({ category }) }, ...rest);

export const adobeTrackFaqExpand = (id: string | number, question?: NullableString, ...rest: TrackingArguments) =>
  track("faq-expand", "faq", { id, ...omitEmpty({ question }) }, ...rest);

export const adobeTrackVovodivsError = (type: string, message?: NullableString, ...rest: TrackingArguments) =>
  track("vovodivs-error", "error", { type, ...omitEmpty({ message }) }, ...rest);

/**
 * Returns the message of an error, which may be a string, a `MessageDescriptor` or an `Error`. Shortens long messages.
 */
function getErrorMessage(error: unknown) {
  const { defaultMessage, message } = Object(error) as Fields;
  return String(defaultMessage ?? message ?? error ?? "").slice(0, 200);
}

export const adobeTrackFormError = (
  name: string,
  errorType = "form-error",
  errorMessage?: unknown,
  ...rest: TrackingArguments
) =>
  track(
    "form-error",
    "form",
    { name, errorType, ...omitEmpty({ errorMessage: getErrorMessage(errorMessage) }) },
    ...rest,
  );

export function adobeTrackCrewAppreciationFinalize(
  finalAmount: number,
  optionType: string,
  optingIn: boolean,
  usingCustomAmount = false,
  ...[pageName, extra, metadata, featureFlags]: TrackingArguments
) {
  const data = {
    component: { name: "crewappreciation:finalizeselection" },
    crewappreciation: { finalAmount, optionType, optingIn, usingCustomAmount, ...extra },
    ...buildPageField(pageName),
  };
  adobeTrackEvent("link clicked", data, { metadata, featureFlags });
}

export function adobeTrackCrewAppreciationCompletion(
  completionAmount: number,
  optionType: string,
  optingIn: boolean,
  numberOfDays?: number | null,
  ...rest: TrackingArguments
) {
  const days = typeof numberOfDays === "number" ? { numberOfDays } : {};
  const fields = { completionAmount, optionType, optingIn, ...days };
  track("crewappreciation:confirmation", "crewappreciation", fields, ...rest);
}

/**
 * Matches the URLs of dining confirmation pages. Their page views must not remove the reservation's events from the
 * data layer.
 */
const DINING_CONFIRMATION_URL_PATTERN = /^(\w+:\/\/[^/]*)?\/(dining|diningAndDrinks)\/([^/?#]+\/)?confirm([?#]|$)/;

/** `skipDataLayerReset` only has an effect on dining confirmation pages. */
export function adobeTrackPageView(
  name: string,
  url?: NullableString,
  pageData?: Fields,
  metadata?: AnalyticsContext | null,
  featureFlags?: FeatureFlags | null,
  { skipDataLayerReset = false } = {},
) {
  const pageUrl = url || window.location.href;
  adobeTrackEvent(
    "page-view",
    { page: { name, url: pageUrl, ...pageData } },
    { metadata, featureFlags, skipDataLayerReset: skipDataLayerReset && DINING_CONFIRMATION_URL_PATTERN.test(pageUrl) },
  );
}

interface LinkClickExtra extends Fields {
  product?: AnalyticsProduct | null;
  component?: { name?: NullableString } | null;
}

/**
 * Reports a click on a link. With `resetDataLayer`, first removes the previous events from the data layer. The next
 * page view normally clears the data layer, too, but the one for `linkUrl` keeps this click.
 */
export function adobeTrackLinkClick(
  linkName: string,
  linkUrl?: NullableString,
  pageName?: NullableString,
  { product, component, ...extra }: LinkClickExtra = {},
  metadata?: AnalyticsContext | null,
  featureFlags?: FeatureFlags | null,
  { resetDataLayer = false } = {},
) {
  if (resetDataLayer) {
    adobeResetDataLayer(featureFlags);
    window.__adobePreserveLinkClickForUrl = linkUrl;
  }
  const data = {
    component: { name: component?.name || linkName },
    link: { name: linkName, url: linkUrl, ...extra },
    ...(product && {
      products: {
        productId: product.productId || null,
        productName: product.productName || null,
        productType: product.productType || null,
        ...getReservationFields(product),
        portCode: product.portCode ?? null,
        productPrice: product.productPrice ?? product.price ?? null,
      },
    }),
    ...buildPageField(pageName),
  };
  adobeTrackEvent("link clicked", data, { metadata, featureFlags });
}

/** Returns when and where a reservation takes place, its discount and the number of guests. */
const getReservationFields = ({ day, discount, numberOfGuest, numberOfGuests, port, time }: AnalyticsProduct) => ({
  day: day || null,
  discount: discount || "",
  numberOfGuest: numberOfGuest ?? numberOfGuests ?? null,
  port: port || null,
  time: time || null,
});

export function adobeTrackLinkClickWithReset(
  linkName: string,
  linkUrl: string,
  pageName: NullableString,
  product?: AnalyticsProduct | null,
  ...current: ContextArguments
) {
  const extra = { component: { name: `${pageName}:${linkName}` }, product };
  adobeTrackLinkClick(linkName, linkUrl, pageName, extra, ...current, { resetDataLayer: true });
}

/** Returns the fields of a product that isn't a reservation, e.g. a bottle of wine. */
const getProductFields = ({ productId, productName, category, price, quantity }: AnalyticsProduct) => ({
  productId: productId || null,
  productName: productName || null,
  category: category || null,
  price: price || null,
  quantity: quantity || 1,
});

interface CartExtra extends Fields {
  cartItemType?: NullableString;
  booking?: Fields | null;
}

/** Returns undefined for products that aren't reservations. */
function getReservationType({ productType }: AnalyticsProduct, cartItemType?: NullableString) {
  const types = [productType, cartItemType];
  if (types.includes("SPA") || productType === "spa") return "SPA";
  if (types.includes("DINING") || productType === "dining") return "DINING";
  return types.includes("EXCURSION") || productType === "shorex" ? "EXCURSION" : undefined;
}

export function adobeTrackAddToCart(
  product: AnalyticsProduct,
  { booking, ...extra }: CartExtra = {},
  ...[context, featureFlags]: ContextArguments
) {
  const productType = getReservationType(product, extra.cartItemType);
  const { productId, productName, price, productPrice, quantity, portCode } = product;
  const reservation = {
    products: {
      ...getReservationFields({ ...product, numberOfGuests: product.numberOfGuests ?? quantity }),
      ...(portCode && { portCode }),
      productId: productId || null,
      productName: productName || null,
      productType,
      productPrice: productPrice ?? price ?? null,
      price: price ?? productPrice ?? null,
    },
    ...extra,
  };
  const metadata = booking
    ? ({ ...context, booking: { ...context?.booking, ...booking } } as AnalyticsContext)
    : context;
  const data = productType ? reservation : { product: { ...getProductFields(product), ...extra } };
  adobeTrackEvent("add-to-cart", data, { metadata, featureFlags });
}

export const adobeTrackRemoveFromCart = (product: AnalyticsProduct, extra?: Fields, ...current: ContextArguments) =>
  track("remove-click", "product", getProductFields(product), null, extra, ...current);

const productLabels: Record<string, string> = { shorex: "shore excursion", "order-now": "order now" };

/**
 * Reports that a product page was opened. This page view is sent in addition to the normal one, which stays in the data
 * layer.
 */
export function adobeTrackProductDetailView(
  product: AnalyticsProduct,
  ...[pageName, extra, metadata, featureFlags]: TrackingArguments
) {
  const { productType, port, portCode, day, time, discount, numberOfGuests } = product;
  const label = (productType && productLabels[productType]) || productType || null;
  const kind = productType === "order-now" ? "ordernow" : productType;
  const data = {
    page: {
      name: pageName || [PAGE_NAME_PREFIX, kind, "product:detail screen"].filter(Boolean).join(":"),
      pageType: "productDetail",
      section: "product",
      subSection: label,
      url: window.location.href,
    },
    products: {
      productId: product.productId || null,
      productName: product.productName || null,
      productType: label?.toUpperCase() ?? null,
      productPrice: product.price ?? product.productPrice ?? null,
      ...omitEmpty({ port, portCode, day, time }),
      ...(typeof numberOfGuests === "number" && { numberOfGuest: numberOfGuests }),
      ...(`${discount ?? ""}`.trim() && { discount }),
      ...extra,
    },
  };
  queueMicrotask(() => adobeTrackEvent("page-view", data, { metadata, featureFlags, skipDataLayerReset: true }));
}
