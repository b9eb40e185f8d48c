/**
 * Roles in `account.user.roles`: crew members, guests signed in with a key card, and guests signed in with an account.
 */
export const roleCrew = "CREW";
export const roleCrewAdmin = "CREW_ADMIN";
export const roleCrewGuestServices = "CREW_GUEST_SERVICES";
export const roleCrewInternet = "CREW_INTERNET";
export const roleCrewIt = "CREW_IT";
export const roleKeycardGuestLoggedIn = "KEYCARD_GUEST_LOGGED_IN";
export const roleMobileGuestLoggedIn = "MOBILE_GUEST_LOGGED_IN";

/** Types of authentication tokens. */
export const tokenAuth = "AUTH";
export const tokenSsoRefresh = "SSO_REFRESH";
export const tokenRegisteredGuest = "REGISTERED_GUEST";

/** `originType` of an event booked through the x-dining system. */
export const originTypeXDining = "XDINING";

/** Types of items in the schedule and in the cart. */
export const excursionType = "EXCURSION";
export const itemTypeShorex = "shorex";
export const itemTypeSpa = "spa";
export const itemTypeCart = "cart";
export const itemTypeDining = "dining";
export const itemTypeEvent = "event";

/** `subType` of flights and transfers on a tour's land days. */
export const transportFlight = "FLIGHT";
export const transportTransfer = "TRANSFER";

/** Types of restaurant images. */
export const imageKindFood = "food";
export const imageKindLogo = "logo";
export const imageKindVenue = "venue";

/** Tabs of the daily planner, at "/itinerary" and "/events". */
export const plannerTabItinerary = "ITINERARY";
export const plannerTabPlanner = "PLANNER";

/** Names of the event pages, which remember their scroll position. */
export const pageHappeningOnBoard = "HappeningOnBoard";
export const pageMyItinerary = "MyItinerary";

export const countryCanada = "CA";
export const countryUs = "US";

/** Types of dialogs: with OK, with OK and Cancel, with a text field, and with a password field. */
export const dialogAlert = "ALERT";
export const dialogConfirm = "CONFIRM";
export const dialogPrompt = "PROMPT";
export const dialogPassword = "PASSWORD";

/** `navigation` condition of menu items that are only shown on mobile devices. */
export const mobileOnly = "MOBILE_ONLY";

/** Environments in which the app can run. */
export const envDev = "DEV";
export const envQa = "QA";
export const envStage = "STAGE";
export const envProd = "PROD";
export const envUnknown = "UNKNOWN";
