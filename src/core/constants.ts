/** In `account.user.roles`: of the crew, then of guests signed in by key card and with an account. */
export const roleCrew = "CREW";
export const roleCrewAdmin = "CREW_ADMIN";
export const roleCrewGuestServices = "CREW_GUEST_SERVICES";
export const roleCrewInternet = "CREW_INTERNET";
export const roleCrewIt = "CREW_IT";
export const roleKeycardGuestLoggedIn = "KEYCARD_GUEST_LOGGED_IN";
export const roleMobileGuestLoggedIn = "MOBILE_GUEST_LOGGED_IN";

/** Kinds of tokens. */
export const tokenAuth = "AUTH";
export const tokenSsoRefresh = "SSO_REFRESH";
export const tokenRegisteredGuest = "REGISTERED_GUEST";

/** `originType` of an event booked through the x-dining system. */
export const originTypeXDining = "XDINING";

/** Kinds of items, in the schedule and in the cart. */
export const excursionType = "EXCURSION";
export const itemTypeShorex = "shorex";
export const itemTypeSpa = "spa";
export const itemTypeCart = "cart";
export const itemTypeDining = "dining";
export const itemTypeEvent = "event";

/** `subType` of what happens on a land day of a tour. */
export const transportFlight = "FLIGHT";
export const transportTransfer = "TRANSFER";

/** Pictures of a restaurant. */
export const imageKindFood = "food";
export const imageKindLogo = "logo";
export const imageKindVenue = "venue";

/** Tabs of the daily planner, at "/itinerary" and "/events". */
export const plannerTabItinerary = "ITINERARY";
export const plannerTabPlanner = "PLANNER";

/** Page names. */
export const pageHappeningOnBoard = "HappeningOnBoard";
export const pageMyItinerary = "MyItinerary";

export const countryCanada = "CA";
export const countryUs = "US";

/** Dialogs: with OK, with OK and Cancel, with a text as answer, with a masked one. */
export const dialogAlert = "ALERT";
export const dialogConfirm = "CONFIRM";
export const dialogPrompt = "PROMPT";
export const dialogPassword = "PASSWORD";

/** A menu entry's `navigation`: for mobile devices only. */
export const mobileOnly = "MOBILE_ONLY";

/** What a build is made for. */
export const envDev = "DEV";
export const envQa = "QA";
export const envStage = "STAGE";
export const envProd = "PROD";
export const envUnknown = "UNKNOWN";
