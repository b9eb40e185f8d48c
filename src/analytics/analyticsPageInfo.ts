export const ANALYTICS_PAGE_TYPES = {
  PRE_CRUISE: "pre-cruise",
  ONBOARD: "onboard",
  POST_CRUISE: "post-cruise",
} as const;

export const ANALYTICS_SECTIONS = {
  HOME: "home",
  DINING: "dining",
  SHOREX: "shorex",
  SPA: "spa",
  ENTERTAINMENT: "entertainment",
  ACCOUNT: "account",
  ITINERARY: "itinerary",
  MESSAGES: "messages",
  ORDER_NOW: "order-now",
  DECK_PLANS: "deck-plans",
  PHOTOS: "photos",
  INTERNET: "internet",
  DIGITAL_ID: "digital-id",
  CHECKIN: "checkin",
  OTHER: "other",
} as const;

/** Prefix of all page names. */
export const PAGE_NAME_PREFIX = "tidewell";

/** Name and categories under which a page is reported to analytics. */
export interface AnalyticsPageInfo {
  name: string;
  /** Usually the phase of the voyage in which guests use the page, e.g. "onboard". */
  type: string;
  section: string;
  subsection: string | null;
  /** Only set for pages about a single product, e.g. a spa treatment. */
  pageType?: "productDetail";
}

/** `name` doesn't include the `PAGE_NAME_PREFIX`. `type` defaults to "onboard". */
type PageEntry = Pick<AnalyticsPageInfo, "name" | "section"> & Partial<AnalyticsPageInfo>;

const { ACCOUNT, CHECKIN, DECK_PLANS, DIGITAL_ID, DINING, ENTERTAINMENT, HOME, INTERNET } = ANALYTICS_SECTIONS;
const { ITINERARY, MESSAGES, ORDER_NOW, OTHER, PHOTOS, SHOREX, SPA } = ANALYTICS_SECTIONS;
const { ONBOARD, PRE_CRUISE } = ANALYTICS_PAGE_TYPES;

/**
 * Pages by path. Analytics reports contain these names and categories, so don't change them. The app has no page at
 * some of the paths, e.g. "/account/boarding-pass". A page that isn't listed gets a name made from its path, and the
 * section "other". If several paths with parameters match, the first one applies.
 */
const pages: Record<string, PageEntry> = {
  "/home": { name: "homepage", section: HOME },
  "/landing": { name: "landing", section: HOME, type: PRE_CRUISE },
  "/dining": { name: "dining", section: DINING },
  "/dining/restaurants": { name: "dining:restaurants", section: DINING, subsection: "restaurants" },
  "/dining/restaurant": {
    name: "dining:restaurant-details",
    section: DINING,
    subsection: "restaurant-details",
    pageType: "productDetail",
  },
  "/dining/reserve": { name: "dining:reserve", section: DINING, subsection: "reserve" },
  "/dining/confirm": { name: "dining:confirm", section: DINING, subsection: "confirm" },
  "/dining/:restaurantKey/confirm": { name: "dining:confirm", section: DINING, subsection: "confirm" },
  "/shorex": { name: "shorex", section: SHOREX },
  "/shorex/details": { name: "shorex:details", section: SHOREX, subsection: "details", pageType: "productDetail" },
  "/shorex/book": { name: "shorex:book", section: SHOREX, subsection: "book" },
  "/spa": { name: "spa", section: SPA },
  "/spa/book": { name: "spa:book", section: SPA, subsection: "book" },
  "/spa/treatment": { name: "spa:treatment", section: SPA, subsection: "treatment", pageType: "productDetail" },
  "/spa/:serviceGroup/:treatmentID": {
    name: "spa:treatment-detail",
    section: SPA,
    subsection: "treatment-detail",
    pageType: "productDetail",
  },
  "/spa/:serviceGroup/:treatmentID/book": { name: "spa:book", section: SPA, subsection: "book" },
  "/events": { name: "events", section: ENTERTAINMENT },
  "/events/reserve": { name: "events:reserve", section: ENTERTAINMENT, subsection: "reserve" },
  "/itinerary": { name: "itinerary", section: ITINERARY },
  "/account": { name: "account", section: ACCOUNT },
  "/account/profile": { name: "account:profile", section: ACCOUNT, subsection: "profile" },
  "/account/bookings": { name: "account:bookings", section: ACCOUNT, subsection: "bookings" },
  "/account/statement": { name: "account:statement", section: ACCOUNT, subsection: "statement" },
  "/account/wallet": { name: "account:wallet", section: ACCOUNT, subsection: "wallet" },
  "/account/digital-keycard": { name: "account:digital-keycard", section: DIGITAL_ID },
  "/account/boarding-pass": { name: "account:boarding-pass", section: DIGITAL_ID, subsection: "boarding-pass" },
  "/feedback": { name: "feedback", section: ACCOUNT },
  "/inbox": { name: "messages", section: MESSAGES },
  "/chat": { name: "chat", section: MESSAGES, subsection: "chat" },
  "/chat/conversation": { name: "chat:conversation", section: MESSAGES, subsection: "conversation" },
  "/atYourService": { name: "at-your-service", section: ORDER_NOW },
  "/atYourService/viewOrders": { name: "at-your-service:view-orders", section: ORDER_NOW, subsection: "view-orders" },
  "/venues": { name: "order-now", section: ORDER_NOW },
  "/venues/:venueId": { name: "order-now:venue", section: ORDER_NOW, subsection: "venue" },
  "/venues/:venueId/order": { name: "order-now:order", section: ORDER_NOW, subsection: "order" },
  "/deckplans": { name: "deck-plans", section: DECK_PLANS },
  "/photos": { name: "photos", section: PHOTOS },
  "/internetplans": { name: "internet", section: INTERNET },
  "/content/offline/guide/connectWiFi": { name: "internet:connect", section: INTERNET, subsection: "connect" },
  "/checkin": { name: "checkin", section: CHECKIN, type: PRE_CRUISE },
  "/checkin/overview": { name: "checkin:overview", section: CHECKIN, subsection: "overview", type: PRE_CRUISE },
  "/checkin/select": { name: "checkin:select", section: CHECKIN, subsection: "select", type: PRE_CRUISE },
  "/bountiva": { name: "bountiva", section: OTHER, subsection: "bountiva" },
  "/map": { name: "map", section: OTHER, subsection: "map" },
  "/info-faqs": { name: "faq", section: OTHER, subsection: "faq" },
  "/info-about": { name: "about", section: OTHER, subsection: "about" },
  "/lifeonboard": { name: "life-onboard", section: OTHER, subsection: "life-onboard" },
  "/daily-planner": { name: "daily-planner", section: ITINERARY },
  "/crewAppreciation": {
    name: "crewappreciation",
    section: PAGE_NAME_PREFIX,
    subsection: "crewappreciation",
    type: "crewappreciation",
  },
  "/crewAppreciation/confirmation": {
    name: "crewappreciation:confirmation",
    section: PAGE_NAME_PREFIX,
    subsection: "crewappreciation",
    type: "crewappreciation",
  },
  "/vovodivs-card": { name: "vovodivs", section: ACCOUNT, subsection: "vovodivs" },
  "/cart": { name: "cart", section: OTHER, subsection: "cart", type: PRE_CRUISE },
  "/purchase": { name: "checkout", section: OTHER, subsection: "checkout", type: PRE_CRUISE },
  "/purchase/confirm": { name: "confirmation", section: OTHER, subsection: "confirmation", type: PRE_CRUISE },
  "/shorex/:departureID/confirm": { name: "shorex:confirm", section: SHOREX, subsection: "confirm" },
  "/venues/:venueId/order/confirmation": {
    name: "order-now:confirmation",
    section: ORDER_NOW,
    subsection: "confirmation",
  },
};

const routePatterns = Object.entries(pages)
  .filter(([route]) => route.includes("/:"))
  .map(([route, page]) => ({ page, pattern: new RegExp(`^${route.replace(/:[^/]+/g, "[^/]+")}$`) }));

interface DayOptions {
  /** Day of the voyage that the page shows. */
  day?: string | number | null;
  /** Used if `day` is missing. */
  dayNumber?: string | number | null;
}

/**
 * Returns the name and categories of the page with this path. Expects a path without a query. Paths are case-sensitive,
 * and must not end with a slash.
 */
export function getAnalyticsPageInfo(path?: string | null, { day, dayNumber }: DayOptions = {}): AnalyticsPageInfo {
  const route = !path || path === "/" ? "/home" : path;
  const page: PageEntry = (Object.hasOwn(pages, route) && pages[route]) ||
    routePatterns.find(({ pattern }) => pattern.test(route))?.page || {
      name: route.replace(/^\//, "").replaceAll("/", ":"),
      section: OTHER,
    };
  const shownDay = day ?? dayNumber;
  const daySubsection = (route === "/itinerary" || route === "/daily-planner") && shownDay ? `day-${shownDay}` : null;
  return {
    type: ONBOARD,
    ...page,
    name: [PAGE_NAME_PREFIX, page.name, daySubsection].filter((part) => part !== null).join(":"),
    subsection: daySubsection ?? page.subsection ?? null,
  };
}

/** Returns the page type of a path: `PRE_CRUISE` or `ONBOARD`. */
export const analyticsPageTypeForPath = (path: string) => (/^\/(checkin|landing)/.test(path) ? PRE_CRUISE : ONBOARD);
