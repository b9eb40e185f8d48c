import type { FeatureFlags } from "#core/featureFlags/featureFlagKeys";
import { isPlainRecord } from "#core/isPlainRecord";
import { redactCredentials } from "#core/redactCredentials";
import { getAnalyticsDeviceInfo } from "./analyticsDeviceInfo";
import type { AnalyticsContext } from "./selectAnalyticsContext";

type Fields = Record<string, unknown>;

interface DataLayer extends Array<Fields> {
  /** Returns the merged data of all events. Only exists after the tag manager has taken over the list. */
  getState?(): { user?: Fields } | undefined;
}

declare global {
  interface Window {
    /** List of events for the tag manager. The page creates the list before the tag manager loads. */
    adobeDataLayer?: DataLayer;
    /** Name of the last page view. Null after any other event. */
    __adobeLastPageViewName?: string | null;
    /** URL whose page view must keep the preceding link click in the data layer. */
    __adobePreserveLinkClickForUrl?: string | null;
  }
}

interface DataLayerEvent extends Fields {
  event: string;
  page?: { name?: string | null; url?: string | null; [field: string]: unknown };
}

export interface DataLayerOptions {
  /** Without feature flags, nothing is pushed. */
  featureFlags?: FeatureFlags | null;
  /** Whether a page view keeps the previous events in the data layer. */
  skipDataLayerReset?: boolean;
  /** Whether the event contains data about the booking. Defaults to true, like the three options below. */
  includeBookingInfo?: boolean;
  includeCruiseInfo?: boolean;
  includeUserInfo?: boolean;
  includeStateroomInfo?: boolean;
}

const isAdobeAnalyticsEnabled = (featureFlags?: FeatureFlags | null) => featureFlags?.ADOBE_ANALYTICS === true;

function isMeaningful(value: unknown): boolean {
  if (isPlainRecord(value)) return hasMeaningfulValues(value);
  if (typeof value === "string") return !/^(0|null|undefined)?$/i.test(value.trim());
  return value !== undefined && value !== null && value !== 0;
}

const hasMeaningfulValues = (record: unknown) => isPlainRecord(record) && Object.values(record).some(isMeaningful);

/** Returns the fields with these names. Empty values become null. */
const pickOrNull = <Block extends object>(block: Block, ...names: (keyof Block)[]) =>
  Object.fromEntries(names.map((name) => [name, block[name] || null]));

function buildPageData({ name, pageType, section, subSection, subsection }: Fields) {
  const { language, country, platform } = getAnalyticsDeviceInfo();
  const vendors: Record<string, string> = { ios: "apple", android: "android" };
  return {
    name: name || null,
    pageType: pageType || null,
    language,
    country,
    section: section || null,
    // `getAnalyticsPageInfo` returns this field as `subsection`.
    subSection: subSection || subsection || null,
    vendor: vendors[platform] ?? null,
  };
}

function buildBookingData(booking: AnalyticsContext["booking"]) {
  const { numberOfPassengers, numberOfAdults, numberOfChildren, numberOfInfants } = booking;
  return {
    ...pickOrNull(booking, "fareType"),
    numberOfPassengers: numberOfPassengers || "0",
    numberOfAdults: numberOfAdults || "0",
    numberOfChildren: numberOfChildren || "0",
    numberOfInfants: numberOfInfants || "0",
    ...pickOrNull(booking, "price", "shipDeck", "shipSection", "stateroomSubType", "stateroomType", "bookingNumber"),
  };
}

/** In page views, some fields have different names than in other events, e.g. `voyageID` instead of `voyageId`. */
const buildPageViewCruiseData = (cruise: AnalyticsContext["cruise"]) => ({
  departurePort: cruise.embarkPort || null,
  destination: cruise.destination || cruise.itineraryName || null,
  destinationPort: cruise.disembarkPort || null,
  ...pickOrNull(cruise, "duration", "perPersonPrice", "sailDate", "shipName"),
  voyageID: cruise.voyageId || null,
  voyageName: cruise.voyageName || null,
});

const buildEventCruiseData = (cruise: AnalyticsContext["cruise"]) =>
  pickOrNull(
    cruise,
    "voyageId",
    "voyageName",
    "shipName",
    "shipCode",
    "sailDate",
    "disembarkationDate",
    "bookingNumber",
    "itineraryName",
    "destination",
    "embarkPort",
    "disembarkPort",
  );

const buildPageViewUserData = (context: Partial<AnalyticsContext>) =>
  pickOrNull(context, "tollardID", "authState", "userState");

const buildEventUserData = ({ tollardID, authState, userState }: Partial<AnalyticsContext>) => ({
  ...(tollardID && { tollardID: [tollardID].flat() }),
  ...(authState && { authState }),
  ...(userState && { userState }),
});

/** Returns the data about the guest, the voyage and the booking for an event. */
function buildContextData(context: Partial<AnalyticsContext>, isPageView: boolean, options: DataLayerOptions) {
  const { includeBookingInfo = true, includeCruiseInfo = true } = options;
  const { includeUserInfo = true, includeStateroomInfo = true } = options;
  const booking = includeBookingInfo && context.booking && buildBookingData(context.booking);
  const buildCruiseData = isPageView ? buildPageViewCruiseData : buildEventCruiseData;
  const cruise = includeCruiseInfo && context.cruise && buildCruiseData(context.cruise);
  const stateroom = !isPageView && includeStateroomInfo && context.stateroom;
  return {
    ...(hasMeaningfulValues(booking) && { booking }),
    ...(hasMeaningfulValues(cruise) && { cruise }),
    ...(includeUserInfo && { user: isPageView ? buildPageViewUserData(context) : buildEventUserData(context) }),
    ...(stateroom && { stateroom: pickOrNull(stateroom, "stateroomNumber", "stateroomCategory", "stateroomDeck") }),
  };
}

/** Whether the page was opened by the link click that is in the data layer. */
function belongsToLinkClick({ name, url }: NonNullable<DataLayerEvent["page"]> = {}) {
  const linkUrl = window.__adobePreserveLinkClickForUrl;
  if (!linkUrl) return false;
  return !!url?.includes(linkUrl) || !!name?.includes(linkUrl.replaceAll("/", ":").replace(/^:/, ""));
}

/**
 * Pushes an event to the data layer. A page view normally removes the previous events first. If the last event was a
 * page view with the same name, the new one isn't pushed, but the previous events are removed all the same. Errors are
 * reported as page views, too.
 */
export function adobePushEvent(
  event: DataLayerEvent,
  context: Partial<AnalyticsContext> | null = null,
  options: DataLayerOptions = {},
) {
  if (!isAdobeAnalyticsEnabled(options.featureFlags)) return;
  if (!window.adobeDataLayer) {
    console.warn("[adobePushEvent] Adobe Data Layer not available");
    return;
  }
  const isPageView = event.event === "page-view";
  if (isPageView) {
    if (!options.skipDataLayerReset && !belongsToLinkClick(event.page)) {
      window.__adobePreserveLinkClickForUrl = null;
      adobeResetDataLayer(options.featureFlags);
    }
    const name = event.page?.name ?? "";
    if (name === window.__adobeLastPageViewName) return;
    window.__adobeLastPageViewName = name;
  } else {
    window.__adobeLastPageViewName = null;
  }
  window.adobeDataLayer.push(
    redactCredentials({
      ...event,
      ...(isPageView && event.page && { page: buildPageData(event.page) }),
      ...(context && buildContextData(context, isPageView, options)),
      device: getAnalyticsDeviceInfo(),
    }),
  );
}

let lastPushedUser: Fields | null = null;

export function adobeResetDataLayer(featureFlags?: FeatureFlags | null) {
  if (!isAdobeAnalyticsEnabled(featureFlags) || !window.adobeDataLayer) return;
  lastPushedUser = null;
  window.adobeDataLayer.splice(0);
}

const toSortedJson = (record: Fields | null) => record && JSON.stringify(Object.entries(record).sort());

interface UserOptions {
  fidelioId?: string | null;
  featureFlags?: FeatureFlags | null;
}

/** Adds data about the guest to the data layer, unless the same data was already pushed. */
export function adobeSetUser(fields: Fields, { fidelioId, featureFlags }: UserOptions) {
  const dataLayer = window.adobeDataLayer;
  if (!isAdobeAnalyticsEnabled(featureFlags) || !dataLayer) return;
  const previous = lastPushedUser ?? dataLayer.getState?.()?.user ?? {};
  const id = fields.fidelioId || fidelioId || fields.FIDELIO_ID || previous.FIDELIO_ID;
  const user = { ...previous, ...fields, ...(id ? { FIDELIO_ID: id } : {}) };
  if (toSortedJson(user) === toSortedJson(lastPushedUser)) return;
  lastPushedUser = { ...user };
  dataLayer.push(redactCredentials({ user, device: getAnalyticsDeviceInfo() }));
}

/** Adds products to the last page view. Some screens only load their products after the page view. */
export function attachProductsToLastPageView(products: unknown) {
  setTimeout(() => {
    const pageView = window.adobeDataLayer?.filter(({ event }) => event === "page-view").at(-1);
    if (pageView) pageView.products = products;
  });
}
