import { APP_WORD } from "./analyticsPageInfo";
import { adobePushEvent, adobeResetDataLayer, type FeatureFlags, type PushOptions } from "./dataLayer";
import type { AnalyticsContext } from "./selectAnalyticsContext";

type Extra = Record<string, unknown>;
type Text = string | null;
/** The last two arguments of every builder. Without the flags nothing is sent. */
type Context = AnalyticsContext | null;
type Flags = FeatureFlags | null;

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
  metadata?: Context;
}

export function adobeTrackEvent(eventName: string, data: Extra = {}, { metadata, ...options }: EventOptions = {}) {
  adobePushEvent({ event: eventName, ...data }, metadata, options);
}

/** An event with one block, and the page where it happened. */
function track(event: string, data: Extra, pageName?: Text, metadata?: Context, featureFlags?: Flags) {
  adobeTrackEvent(event, { ...data, ...pageBlock(pageName) }, { metadata, featureFlags });
}

/** Builders that say a name, one detail and whatever the screen adds. */
const namedEvent =
  (event: string, block: string, detailField: string) =>
  (name: string, detail?: Text, pageName?: Text, extra?: Extra, context?: Context, featureFlags?: Flags) =>
    track(event, { [block]: { name, ...given({ [detailField]: detail }), ...extra } }, pageName, context, featureFlags);

export const adobeTrackButtonClick = namedEvent("button-click", "button", "action");
export const adobeTrackBannerView = namedEvent("banner-view", "banner", "type");
export const adobeTrackFormOpen = namedEvent("form-open", "form", "type");
export const adobeTrackFormSubmit = namedEvent("form-submit", "form", "type");
export const adobeTrackFormSubmitSuccess = namedEvent("form-submit-success", "form", "type");
export const adobeTrackModalView = namedEvent("modal-view", "modal", "type");
export const adobeTrackDrawerView = namedEvent("drawer-view", "drawer", "position");

/** Builders that say a name and whatever the screen adds. */
const plainEvent =
  (event: string, block: string, nameField = "name") =>
  (name: string, pageName?: Text, extra?: Extra, context?: Context, featureFlags?: Flags) =>
    track(event, { [block]: { [nameField]: name, ...extra } }, pageName, context, featureFlags);

export const adobeTrackReservationSubmit = plainEvent("reservation-submit", "reservation");
export const adobeTrackPromoCode = plainEvent("promo-code", "promo", "code");

const mediaEvent =
  (event: string, block: string) =>
  (name: string, url?: Text, linkUrl?: Text, pageName?: Text, extra?: Extra, context?: Context, featureFlags?: Flags) =>
    track(event, { [block]: { name, ...given({ url, linkUrl }), ...extra } }, pageName, context, featureFlags);

export const adobeTrackImageLinkClick = mediaEvent("image-link", "image");
export const adobeTrackVideoLinkClick = mediaEvent("video-link", "video");

export function adobeTrackDropdownClick(
  name: string,
  action = "select",
  selectedValue?: unknown,
  pageName?: Text,
  extra?: Extra,
  context?: Context,
  featureFlags?: Flags,
) {
  const dropdown = { name, action, ...given({ selectedValue }), ...extra };
  track("dropdown-click", { dropdown }, pageName, context, featureFlags);
}

export const adobeTrackSearch = (
  term: string,
  category?: Text,
  pageName?: Text,
  extra?: Extra,
  context?: Context,
  featureFlags?: Flags,
) => track("search", { search: { term, ...given({ category }), ...extra } }, pageName, context, featureFlags);

export const adobeTrackFaqExpand = (
  id: string | number,
  question?: Text,
  pageName?: Text,
  extra?: Extra,
  context?: Context,
  featureFlags?: Flags,
) => track("faq-expand", { faq: { id, ...given({ question }), ...extra } }, pageName, context, featureFlags);

export const adobeTrackVovodivsError = (
  type: string,
  message?: Text,
  pageName?: Text,
  extra?: Extra,
  context?: Context,
  featureFlags?: Flags,
) => track("vovodivs-error", { error: { type, ...given({ message }), ...extra } }, pageName, context, featureFlags);

/** A text, a message of the catalogue or an error, cut to what the reports take. */
function messageText(error: unknown) {
  const { defaultMessage, message } = Object(error) as Extra;
  return String(defaultMessage ?? message ?? error ?? "").slice(0, 200);
}

export function adobeTrackFormError(
  formName: string,
  errorType = "form-error",
  errorMessage?: unknown,
  pageName?: Text,
  extra?: Extra,
  context?: Context,
  featureFlags?: Flags,
) {
  const form = { name: formName, errorType, ...given({ errorMessage: messageText(errorMessage) }), ...extra };
  track("form-error", { form }, pageName, context, featureFlags);
}

export function adobeTrackCrewAppreciationFinalize(
  finalAmount: number,
  optionType: string,
  optingIn: boolean,
  usingCustomAmount = false,
  pageName?: Text,
  extra?: Extra,
  context?: Context,
  featureFlags?: Flags,
) {
  const data = {
    component: { name: "crewappreciation:finalizeselection" },
    crewappreciation: { finalAmount, optionType, optingIn, usingCustomAmount, ...extra },
  };
  track("link clicked", data, pageName, context, featureFlags);
}

export function adobeTrackCrewAppreciationCompletion(
  completionAmount: number,
  optionType: string,
  optingIn: boolean,
  numberOfDays?: number | null,
  pageName?: Text,
  extra?: Extra,
  context?: Context,
  featureFlags?: Flags,
) {
  const days = typeof numberOfDays === "number" ? { numberOfDays } : {};
  const crewappreciation = { completionAmount, optionType, optingIn, ...days, ...extra };
  track("crewappreciation:confirmation", { crewappreciation }, pageName, context, featureFlags);
}

/** The page that confirms a table follows the events of its reservation. */
const isDiningConfirmPath = (path: string) => /^\/(dining|diningAndDrinks)\/([^/]+\/)?confirm$/.test(path);

/** `skipDataLayerReset` counts on the pages that confirm a table only. */
export function adobeTrackPageView(
  name: string,
  url?: Text,
  pageData?: Extra,
  metadata?: Context,
  featureFlags?: Flags,
  { skipDataLayerReset = false } = {},
) {
  const pageUrl = url || window.location.href;
  const { pathname } = new URL(pageUrl, window.location.origin);
  adobeTrackEvent(
    "page-view",
    { page: { name, url: pageUrl, ...pageData } },
    { metadata, featureFlags, skipDataLayerReset: skipDataLayerReset && isDiningConfirmPath(pathname) },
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
  context?: Context,
  featureFlags?: Flags,
  { resetDataLayer = false } = {},
) {
  if (resetDataLayer) {
    adobeResetDataLayer(featureFlags);
    window.__adobePreserveLinkClickForUrl = linkUrl;
  }
  const products = product && {
    productId: product.productId || null,
    productName: product.productName || null,
    productType: product.productType || null,
    day: product.day || null,
    discount: product.discount || "",
    numberOfGuest: product.numberOfGuest ?? product.numberOfGuests ?? null,
    port: product.port || null,
    portCode: product.portCode ?? null,
    productPrice: product.productPrice ?? product.price ?? null,
    time: product.time || null,
  };
  const data = {
    component: { name: component?.name || linkName },
    link: { name: linkName, url: linkUrl, ...extra },
    ...(products && { products }),
  };
  track("link clicked", data, pageName, context, featureFlags);
}

export function adobeTrackLinkClickWithReset(
  linkName: string,
  linkUrl: string,
  pageName: Text,
  product?: AnalyticsProduct | null,
  context?: Context,
  featureFlags?: Flags,
) {
  const extra = { component: { name: `${pageName}:${linkName}` }, product };
  adobeTrackLinkClick(linkName, linkUrl, pageName, extra, context, featureFlags, { resetDataLayer: true });
}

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
  context?: Context,
  featureFlags?: Flags,
) {
  const productType = reservationType(product, extra.cartItemType);
  const { productId, productName, category, price, quantity, portCode } = product;
  const reservation = {
    products: {
      day: product.day || null,
      discount: product.discount || "",
      numberOfGuest: product.numberOfGuest ?? product.numberOfGuests ?? quantity ?? null,
      port: product.port || null,
      ...(portCode && { portCode }),
      productId: productId || null,
      productName: productName || null,
      productType,
      productPrice: product.productPrice ?? price ?? null,
      price: price ?? product.productPrice ?? null,
      time: product.time || null,
    },
    ...extra,
  };
  const goods = {
    product: {
      productId: productId || null,
      productName: productName || null,
      category: category || null,
      price: price || null,
      quantity: quantity || 1,
      ...extra,
    },
  };
  const metadata = booking ? ({ ...context, booking: { ...context?.booking, ...booking } } as Context) : context;
  adobeTrackEvent("add-to-cart", productType ? reservation : goods, { metadata, featureFlags });
}

export function adobeTrackRemoveFromCart(
  { productId, productName, category, price, quantity }: AnalyticsProduct,
  extra?: Extra,
  metadata?: Context,
  featureFlags?: Flags,
) {
  const product = {
    productId: productId || null,
    productName: productName || null,
    category: category || null,
    price: price || null,
    quantity: quantity || 1,
    ...extra,
  };
  adobeTrackEvent("remove-click", { product }, { metadata, featureFlags });
}

const productLabels: Record<string, string> = { shorex: "shore excursion", "order-now": "order now" };
const productLabel = (type?: Text) => (type ? (productLabels[type] ?? type) : null);

const analyticsProductTypeLabel = (type?: Text) => productLabel(type)?.toUpperCase() ?? null;

/** A page view of a product. It follows the page view that the same navigation sends, and leaves it in the data layer. */
export function adobeTrackProductDetailView(
  product: AnalyticsProduct,
  pageName?: Text,
  extra?: Extra,
  metadata?: Context,
  featureFlags?: Flags,
) {
  const { productType, port, portCode, day, time, discount, numberOfGuests } = product;
  const name = pageName || `${APP_WORD}:${productType?.replace("order-now", "ordernow")}:product:detail screen`;
  const data = {
    page: {
      name,
      pageType: "productDetail",
      section: "product",
      subSection: productLabel(productType),
      url: window.location.href,
    },
    products: {
      productId: product.productId || null,
      productName: product.productName || null,
      productType: analyticsProductTypeLabel(productType),
      productPrice: product.price ?? product.productPrice ?? null,
      ...given({ port, portCode, day }),
      ...(typeof numberOfGuests === "number" && { numberOfGuest: numberOfGuests }),
      ...given({ time }),
      ...(`${discount ?? ""}`.trim() && { discount }),
      ...extra,
    },
  };
  queueMicrotask(() => adobeTrackEvent("page-view", data, { metadata, featureFlags, skipDataLayerReset: true }));
}
