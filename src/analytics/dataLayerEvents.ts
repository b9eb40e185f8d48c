import type { FeatureFlags } from "#core/featureFlagKeys";
import { APP_WORD } from "./analyticsPageInfo";
import { adobePushEvent, adobeResetDataLayer, type PushOptions } from "./dataLayer";
import type { AnalyticsContext } from "./selectAnalyticsContext";

type Extra = Record<string, unknown>;
type Text = string | null;

/** The last two arguments of every builder. Without the flags nothing is sent. */
export type Current = [context?: AnalyticsContext | null, featureFlags?: FeatureFlags | null];
/** What most builders end with: the page where it happened, and whatever the screen adds to the event's block. */
export type Where = [pageName?: Text, extra?: Extra, ...current: Current];

export interface AnalyticsProduct {
  productId?: Text;
  productName?: Text;
  productType?: Text;
  category?: Text;
  day?: Text;
  discount?: string | number;
  numberOfGuest?: number | null;
  numberOfGuests?: number | null;
  quantity?: number;
  port?: Text;
  portCode?: Text;
  price?: string | number | null;
  productPrice?: string | number | null;
  time?: Text;
}

/** Only what has a value. */
const given = (fields: Extra) => Object.fromEntries(Object.entries(fields).filter(([, value]) => value));

const pageBlock = (pageName?: Text) => (pageName ? { page: { name: pageName, url: window.location.href } } : {});

interface EventOptions extends PushOptions {
  metadata?: AnalyticsContext | null;
}

export function adobeTrackEvent(eventName: string, data: Extra = {}, { metadata, ...options }: EventOptions = {}) {
  adobePushEvent({ event: eventName, ...data }, metadata, options);
}

function track(event: string, block: string, fields: Extra, ...[pageName, extra, metadata, featureFlags]: Where) {
  adobeTrackEvent(event, { [block]: { ...fields, ...extra }, ...pageBlock(pageName) }, { metadata, featureFlags });
}

/** Builders that say a name and one detail. */
const namedEvent =
  (event: string, block: string, detailField: string) =>
  (name: string, detail?: Text, ...where: Where) =>
    track(event, block, { name, ...given({ [detailField]: detail }) }, ...where);

export const adobeTrackButtonClick = namedEvent("button-click", "button", "action");
export const adobeTrackBannerView = namedEvent("banner-view", "banner", "type");
export const adobeTrackFormOpen = namedEvent("form-open", "form", "type");
export const adobeTrackFormSubmit = namedEvent("form-submit", "form", "type");
export const adobeTrackFormSubmitSuccess = namedEvent("form-submit-success", "form", "type");
export const adobeTrackModalView = namedEvent("modal-view", "modal", "type");
export const adobeTrackDrawerView = namedEvent("drawer-view", "drawer", "position");

export const adobeTrackReservationSubmit = (name: string, ...where: Where) =>
  track("reservation-submit", "reservation", { name }, ...where);

export const adobeTrackPromoCode = (code: string, ...where: Where) => track("promo-code", "promo", { code }, ...where);

export const adobeTrackImageLinkClick = (name: string, url?: Text, linkUrl?: Text, ...where: Where) =>
  track("image-link", "image", { name, ...given({ url, linkUrl }) }, ...where);

export const adobeTrackVideoLinkClick = (name: string, url?: Text, linkUrl?: Text, ...where: Where) =>
  track("video-link", "video", { name, ...given({ url, linkUrl }) }, ...where);

export const adobeTrackDropdownClick = (name: string, action = "select", selectedValue?: unknown, ...where: Where) =>
  track("dropdown-click", "dropdown", { name, action, ...given({ selectedValue }) }, ...where);

export const adobeTrackSearch = (term: string, category?: Text, ...where: Where) =>
  track("search", "search", { term, ...given({ category }) }, ...where);

export const adobeTrackFaqExpand = (id: string | number, question?: Text, ...where: Where) =>
  track("faq-expand", "faq", { id, ...given({ question }) }, ...where);

export const adobeTrackVovodivsError = (type: string, message?: Text, ...where: Where) =>
  track("vovodivs-error", "error", { type, ...given({ message }) }, ...where);

/** A text, a message of the catalogue or an error, cut to what the reports take. */
function messageText(error: unknown) {
  const { defaultMessage, message } = Object(error) as Extra;
  return String(defaultMessage ?? message ?? error ?? "").slice(0, 200);
}

export const adobeTrackFormError = (name: string, errorType = "form-error", errorMessage?: unknown, ...where: Where) =>
  track("form-error", "form", { name, errorType, ...given({ errorMessage: messageText(errorMessage) }) }, ...where);

export function adobeTrackCrewAppreciationFinalize(
  finalAmount: number,
  optionType: string,
  optingIn: boolean,
  usingCustomAmount = false,
  ...[pageName, extra, metadata, featureFlags]: Where
) {
  const data = {
    component: { name: "crewappreciation:finalizeselection" },
    crewappreciation: { finalAmount, optionType, optingIn, usingCustomAmount, ...extra },
    ...pageBlock(pageName),
  };
  adobeTrackEvent("link clicked", data, { metadata, featureFlags });
}

export function adobeTrackCrewAppreciationCompletion(
  completionAmount: number,
  optionType: string,
  optingIn: boolean,
  numberOfDays?: number | null,
  ...where: Where
) {
  const days = typeof numberOfDays === "number" ? { numberOfDays } : {};
  const fields = { completionAmount, optionType, optingIn, ...days };
  track("crewappreciation:confirmation", "crewappreciation", fields, ...where);
}

/** The page that confirms a table follows the events of its reservation. */
const DINING_CONFIRMATION = /^(\w+:\/\/[^/]*)?\/(dining|diningAndDrinks)\/([^/?#]+\/)?confirm([?#]|$)/;

/** `skipDataLayerReset` counts on the pages that confirm a table only. */
export function adobeTrackPageView(
  name: string,
  url?: Text,
  pageData?: Extra,
  metadata?: AnalyticsContext | null,
  featureFlags?: FeatureFlags | null,
  { skipDataLayerReset = false } = {},
) {
  const pageUrl = url || window.location.href;
  adobeTrackEvent(
    "page-view",
    { page: { name, url: pageUrl, ...pageData } },
    { metadata, featureFlags, skipDataLayerReset: skipDataLayerReset && DINING_CONFIRMATION.test(pageUrl) },
  );
}

interface LinkClickExtra extends Extra {
  product?: AnalyticsProduct | null;
  component?: { name?: Text } | null;
}

/** `resetDataLayer` begins the data layer anew, and the page view that follows for the address leaves the click in it. */
export function adobeTrackLinkClick(
  linkName: string,
  linkUrl?: Text,
  pageName?: Text,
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
        ...reservationFields(product),
        portCode: product.portCode ?? null,
        productPrice: product.productPrice ?? product.price ?? null,
      },
    }),
    ...pageBlock(pageName),
  };
  adobeTrackEvent("link clicked", data, { metadata, featureFlags });
}

/** When, where and for how many. */
const reservationFields = ({ day, discount, numberOfGuest, numberOfGuests, port, time }: AnalyticsProduct) => ({
  day: day || null,
  discount: discount || "",
  numberOfGuest: numberOfGuest ?? numberOfGuests ?? null,
  port: port || null,
  time: time || null,
});

export function adobeTrackLinkClickWithReset(
  linkName: string,
  linkUrl: string,
  pageName: Text,
  product?: AnalyticsProduct | null,
  ...current: Current
) {
  const extra = { component: { name: `${pageName}:${linkName}` }, product };
  adobeTrackLinkClick(linkName, linkUrl, pageName, extra, ...current, { resetDataLayer: true });
}

/** Goods that nobody reserves. */
const goodsFields = ({ productId, productName, category, price, quantity }: AnalyticsProduct) => ({
  productId: productId || null,
  productName: productName || null,
  category: category || null,
  price: price || null,
  quantity: quantity || 1,
});

interface CartExtra extends Extra {
  cartItemType?: Text;
  booking?: Extra | null;
}

/** "SPA", "DINING" or "EXCURSION", nothing for other goods. */
function reservationType({ productType }: AnalyticsProduct, cartItemType?: Text) {
  const types = [productType, cartItemType];
  if (types.includes("SPA") || productType === "spa") return "SPA";
  if (types.includes("DINING") || productType === "dining") return "DINING";
  return types.includes("EXCURSION") || productType === "shorex" ? "EXCURSION" : undefined;
}

export function adobeTrackAddToCart(
  product: AnalyticsProduct,
  { booking, ...extra }: CartExtra = {},
  ...[context, featureFlags]: Current
) {
  const productType = reservationType(product, extra.cartItemType);
  const { productId, productName, price, productPrice, quantity, portCode } = product;
  const reservation = {
    products: {
      ...reservationFields({ ...product, numberOfGuests: product.numberOfGuests ?? quantity }),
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
  const data = productType ? reservation : { product: { ...goodsFields(product), ...extra } };
  adobeTrackEvent("add-to-cart", data, { metadata, featureFlags });
}

export const adobeTrackRemoveFromCart = (product: AnalyticsProduct, extra?: Extra, ...current: Current) =>
  track("remove-click", "product", goodsFields(product), null, extra, ...current);

const productLabels: Record<string, string> = { shorex: "shore excursion", "order-now": "order now" };

/** A page view of a product. It follows the page view that the same navigation sends, and leaves it in the data layer. */
export function adobeTrackProductDetailView(
  product: AnalyticsProduct,
  ...[pageName, extra, metadata, featureFlags]: Where
) {
  const { productType, port, portCode, day, time, discount, numberOfGuests } = product;
  const label = (productType && productLabels[productType]) || productType || null;
  const kind = productType === "order-now" ? "ordernow" : productType;
  const data = {
    page: {
      name: pageName || [APP_WORD, kind, "product:detail screen"].filter(Boolean).join(":"),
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
      ...given({ port, portCode, day, time }),
      ...(typeof numberOfGuests === "number" && { numberOfGuest: numberOfGuests }),
      ...(`${discount ?? ""}`.trim() && { discount }),
      ...extra,
    },
  };
  queueMicrotask(() => adobeTrackEvent("page-view", data, { metadata, featureFlags, skipDataLayerReset: true }));
}
