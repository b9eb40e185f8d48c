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

/** What every page name begins with. */
export const PAGE_NAME_PREFIX = "tidewell";

/** How the reports group a page. */
export interface AnalyticsPageInfo {
  name: string;
  type: string;
  section: string;
  subsection: string | null;
  pageType?: "productDetail";
}

type PageEntry = [name: string, section: string, subsection?: string | null, more?: Partial<AnalyticsPageInfo>];

const { ACCOUNT, CHECKIN, DECK_PLANS, DIGITAL_ID, DINING, ENTERTAINMENT, HOME, INTERNET } = ANALYTICS_SECTIONS;
const { ITINERARY, MESSAGES, ORDER_NOW, OTHER, PHOTOS, SHOREX, SPA } = ANALYTICS_SECTIONS;
const product = { pageType: "productDetail" } as const;
const preCruiseType = { type: ANALYTICS_PAGE_TYPES.PRE_CRUISE };
const appreciationType = { type: "crewappreciation" };

/** Of several routes with parameters that fit a path, the first holds. */
const pages: Record<string, PageEntry> = {
  "/home": ["homepage", HOME],
  "/landing": ["landing", HOME, null, preCruiseType],
  "/dining": ["dining", DINING],
  "/dining/restaurants": ["dining:restaurants", DINING, "restaurants"],
  "/dining/restaurant": ["dining:restaurant-details", DINING, "restaurant-details", product],
  "/dining/reserve": ["dining:reserve", DINING, "reserve"],
  "/dining/confirm": ["dining:confirm", DINING, "confirm"],
  "/dining/:restaurantKey/confirm": ["dining:confirm", DINING, "confirm"],
  "/shorex": ["shorex", SHOREX],
  "/shorex/details": ["shorex:details", SHOREX, "details", product],
  "/shorex/book": ["shorex:book", SHOREX, "book"],
  "/spa": ["spa", SPA],
  "/spa/book": ["spa:book", SPA, "book"],
  "/spa/treatment": ["spa:treatment", SPA, "treatment", product],
  "/spa/:serviceGroup/:treatmentID": ["spa:treatment-detail", SPA, "treatment-detail", product],
  "/spa/:serviceGroup/:treatmentID/book": ["spa:book", SPA, "book"],
  "/events": ["events", ENTERTAINMENT],
  "/events/reserve": ["events:reserve", ENTERTAINMENT, "reserve"],
  "/itinerary": ["itinerary", ITINERARY],
  "/account": ["account", ACCOUNT],
  "/account/profile": ["account:profile", ACCOUNT, "profile"],
  "/account/bookings": ["account:bookings", ACCOUNT, "bookings"],
  "/account/statement": ["account:statement", ACCOUNT, "statement"],
  "/account/wallet": ["account:wallet", ACCOUNT, "wallet"],
  "/account/digital-keycard": ["account:digital-keycard", DIGITAL_ID],
  "/account/boarding-pass": ["account:boarding-pass", DIGITAL_ID, "boarding-pass"],
  "/feedback": ["feedback", ACCOUNT],
  "/inbox": ["messages", MESSAGES],
  "/chat": ["chat", MESSAGES, "chat"],
  "/chat/conversation": ["chat:conversation", MESSAGES, "conversation"],
  "/atYourService": ["at-your-service", ORDER_NOW],
  "/atYourService/viewOrders": ["at-your-service:view-orders", ORDER_NOW, "view-orders"],
  "/venues": ["order-now", ORDER_NOW],
  "/venues/:venueId": ["order-now:venue", ORDER_NOW, "venue"],
  "/venues/:venueId/order": ["order-now:order", ORDER_NOW, "order"],
  "/deckplans": ["deck-plans", DECK_PLANS],
  "/photos": ["photos", PHOTOS],
  "/internetplans": ["internet", INTERNET],
  "/content/offline/guide/connectWiFi": ["internet:connect", INTERNET, "connect"],
  "/checkin": ["checkin", CHECKIN, null, preCruiseType],
  "/checkin/overview": ["checkin:overview", CHECKIN, "overview", preCruiseType],
  "/checkin/select": ["checkin:select", CHECKIN, "select", preCruiseType],
  "/bountiva": ["bountiva", OTHER, "bountiva"],
  "/map": ["map", OTHER, "map"],
  "/info-faqs": ["faq", OTHER, "faq"],
  "/info-about": ["about", OTHER, "about"],
  "/lifeonboard": ["life-onboard", OTHER, "life-onboard"],
  "/daily-planner": ["daily-planner", ITINERARY],
  "/crewAppreciation": ["crewappreciation", PAGE_NAME_PREFIX, "crewappreciation", appreciationType],
  "/crewAppreciation/confirmation": [
    "crewappreciation:confirmation",
    PAGE_NAME_PREFIX,
    "crewappreciation",
    appreciationType,
  ],
  "/vovodivs-card": ["vovodivs", ACCOUNT, "vovodivs"],
  "/cart": ["cart", OTHER, "cart", preCruiseType],
  "/purchase": ["checkout", OTHER, "checkout", preCruiseType],
  "/purchase/confirm": ["confirmation", OTHER, "confirmation", preCruiseType],
  "/shorex/:departureID/confirm": ["shorex:confirm", SHOREX, "confirm"],
  "/venues/:venueId/order/confirmation": ["order-now:confirmation", ORDER_NOW, "confirmation"],
};

const routePatterns = Object.entries(pages)
  .filter(([route]) => route.includes("/:"))
  .map(([route, page]) => ({ page, pattern: new RegExp(`^${route.replace(/:[^/]+/g, "[^/]+")}$`) }));

interface DayOptions {
  /** The voyage's day that the page shows. */
  day?: string | number | null;
  dayNumber?: string | number | null;
}

/** The page record of a path without query. Letter case and a closing slash count. */
export function getAnalyticsPageInfo(path?: string | null, { day, dayNumber }: DayOptions = {}): AnalyticsPageInfo {
  const route = !path || path === "/" ? "/home" : path;
  const page =
    (Object.hasOwn(pages, route) && pages[route]) || routePatterns.find(({ pattern }) => pattern.test(route))?.page;
  const [name, section, subsection = null, more] = page ?? [route.replace(/^\//, "").replaceAll("/", ":"), OTHER];
  const shownDay = day ?? dayNumber;
  const daySubsection = (route === "/itinerary" || route === "/daily-planner") && shownDay ? `day-${shownDay}` : null;
  return {
    name: [PAGE_NAME_PREFIX, name, daySubsection].filter((part) => part !== null).join(":"),
    type: ANALYTICS_PAGE_TYPES.ONBOARD,
    section,
    subsection: daySubsection ?? subsection,
    ...more,
  };
}

/** No page counts as after the cruise. */
export const analyticsPageTypeForPath = (path: string) =>
  /^\/(checkin|landing)/.test(path) ? ANALYTICS_PAGE_TYPES.PRE_CRUISE : ANALYTICS_PAGE_TYPES.ONBOARD;
