/** Crew role in `account.user.roles`. */
export const roleCrew = "CREW";
/** Crew role. */
export const roleCrewAdmin = "CREW_ADMIN";
/** Crew role. */
export const roleCrewGuestServices = "CREW_GUEST_SERVICES";
/** Crew role. */
export const roleCrewInternet = "CREW_INTERNET";
/** Crew role. */
export const roleCrewIt = "CREW_IT";
/** Role of a guest signed in by key card. */
export const roleKeycardGuestLoggedIn = "KEYCARD_GUEST_LOGGED_IN";
/** Role of a guest signed in with an account. */
export const roleMobileGuestLoggedIn = "MOBILE_GUEST_LOGGED_IN";
/** Token kind. */
export const tokenAuth = "AUTH";
/** Token kind. */
export const tokenSsoRefresh = "SSO_REFRESH";
/** Token kind. */
export const tokenRegisteredGuest = "REGISTERED_GUEST";
/** `originType` of an event booked through the x-dining system. */
export const originTypeXDining = "XDINING";
/** Excursion item kind. */
export const excursionType = "EXCURSION";
/** Transport sub-type of a schedule item. */
export const transportFlight = "FLIGHT";
/** Transport sub-type of a schedule item. */
export const transportTransfer = "TRANSFER";
/** Item and cart kind. */
export const itemTypeShorex = "shorex";
/** Item and cart kind. */
export const itemTypeSpa = "spa";
/** Item kind. */
export const itemTypeCart = "cart";
/** Item and cart kind. */
export const itemTypeDining = "dining";
/** Item kind. */
export const itemTypeEvent = "event";
/** Restaurant image kind. */
export const imageKindFood = "food";
/** Restaurant image kind. */
export const imageKindLogo = "logo";
/** Restaurant image kind. */
export const imageKindVenue = "venue";
/** Daily-planner tab (path "/itinerary"). */
export const plannerTabItinerary = "ITINERARY";
/** Daily-planner tab (path "/events"). */
export const plannerTabPlanner = "PLANNER";
/** Page name. */
export const pageHappeningOnBoard = "HappeningOnBoard";
/** Page name. */
export const pageMyItinerary = "MyItinerary";
/** Country code. */
export const countryCanada = "CA";
/** Country code. */
export const countryUs = "US";
/** Dialog with one OK button. */
export const dialogAlert = "ALERT";
/** Dialog with OK and Cancel. */
export const dialogConfirm = "CONFIRM";
/** Dialog with a text answer. */
export const dialogPrompt = "PROMPT";
/** Dialog with a masked answer. */
export const dialogPassword = "PASSWORD";
/** Navigation rule value: true on mobile devices only. */
export const mobileOnly = "MOBILE_ONLY";
/** Environment name. */
export const envDev = "DEV";
/** Environment name. */
export const envQa = "QA";
/** Environment name. */
export const envStage = "STAGE";
/** Environment name. */
export const envProd = "PROD";
/** Environment name. */
export const envUnknown = "UNKNOWN";
