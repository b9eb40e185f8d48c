import type { FeatureFlags } from "#core/featureFlags/featureFlagKeys";
import { isPlainRecord } from "#core/isPlainRecord";
import { redactCredentials } from "#core/redactCredentials";
import { getAnalyticsDeviceInfo } from "./analyticsDeviceInfo";
import type { AnalyticsContext } from "./selectAnalyticsContext";

type Fields = Record<string, unknown>;

interface DataLayer extends Array<Fields> {
  /** What all events come to, once the tag manager has taken the list over. */
  getState?(): { user?: Fields } | undefined;
}

declare global {
  interface Window {
    /** The page makes it before the tag manager reads it. */
    adobeDataLayer?: DataLayer;
    /** The page view pushed last, null after any other event. */
    __adobeLastPageViewName?: string | null;
    /** Address whose page view leaves the link click before it in the data layer. */
    __adobePreserveLinkClickForUrl?: string | null;
  }
}

interface DataLayerEvent extends Fields {
  event: string;
  page?: { name?: string | null; url?: string | null; [field: string]: unknown };
}

export interface DataLayerOptions {
  /** Without them nothing is pushed. */
  featureFlags?: FeatureFlags | null;
  /** A page view leaves what the data layer holds. */
  skipDataLayerReset?: boolean;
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

/** The fields of these names, null where there is nothing. */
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

const buildPageViewCruise = (cruise: AnalyticsContext["cruise"]) => ({
  departurePort: cruise.embarkPort || null,
  destination: cruise.destination || cruise.itineraryName || null,
  destinationPort: cruise.disembarkPort || null,
  ...pickOrNull(cruise, "duration", "perPersonPrice", "sailDate", "shipName"),
  voyageID: cruise.voyageId || null,
  voyageName: cruise.voyageName || null,
});

const buildEventCruise = (cruise: AnalyticsContext["cruise"]) =>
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

const buildPageViewUser = (context: Partial<AnalyticsContext>) =>
  pickOrNull(context, "tollardID", "authState", "userState");

const buildEventUser = ({ tollardID, authState, userState }: Partial<AnalyticsContext>) => ({
  ...(tollardID && { tollardID: [tollardID].flat() }),
  ...(authState && { authState }),
  ...(userState && { userState }),
});

/** What an event says of guest, voyage and booking. */
function buildContextData(context: Partial<AnalyticsContext>, isPageView: boolean, options: DataLayerOptions) {
  const { includeBookingInfo = true, includeCruiseInfo = true } = options;
  const { includeUserInfo = true, includeStateroomInfo = true } = options;
  const booking = includeBookingInfo && context.booking && buildBookingData(context.booking);
  const buildCruiseData = isPageView ? buildPageViewCruise : buildEventCruise;
  const cruise = includeCruiseInfo && context.cruise && buildCruiseData(context.cruise);
  const stateroom = !isPageView && includeStateroomInfo && context.stateroom;
  return {
    ...(hasMeaningfulValues(booking) && { booking }),
    ...(hasMeaningfulValues(cruise) && { cruise }),
    ...(includeUserInfo && { user: isPageView ? buildPageViewUser(context) : buildEventUser(context) }),
    ...(stateroom && { stateroom: pickOrNull(stateroom, "stateroomNumber", "stateroomCategory", "stateroomDeck") }),
  };
}

/** Whether the page view belongs to the link click that stands in the data layer. */
function belongsToLinkClick({ name, url }: NonNullable<DataLayerEvent["page"]> = {}) {
  const linkUrl = window.__adobePreserveLinkClickForUrl;
  if (!linkUrl) return false;
  return !!url?.includes(linkUrl) || !!name?.includes(linkUrl.replaceAll("/", ":").replace(/^:/, ""));
}

/** Every event ends here. A page view begins the data layer anew, and the same page twice in a row counts once. */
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

/** Says who the guest is, on top of what is known; nothing when that changes nothing. */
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

/** For a screen that learns its products after its page view. */
export function attachProductsToLastPageView(products: unknown) {
  setTimeout(() => {
    const pageView = window.adobeDataLayer?.filter(({ event }) => event === "page-view").at(-1);
    if (pageView) pageView.products = products;
  });
}
