import { settings } from "#core/settings";
import { NETWORK_STATES } from "#core/states";
import { WAITING_FOR } from "#core/waitingFor";
import type { EventActivityStatus, RootState } from "../RootState";
import { createSelector, emptyRecord } from "./createSelector";

export const selectApp = (state: RootState) => state.app;

/** The network that the app is connected to. Null until the first network check is done. */
export const selectNetworkState = (state: RootState) => state.app.network;
export const selectIsOffline = (state: RootState) => state.app.network === NETWORK_STATES.OFFLINE;
export const selectAppErrors = (state: RootState) => state.app.errors;
export const selectFeatureFlags = (state: RootState) => state.app.featureFlags;
export const selectRawFeatureFlags = (state: RootState) => state.app.rawFeatureFlags;
export const selectFlagFilePath = (state: RootState) => state.app.flagFilePath;
export const selectFcmTopics = createSelector([(state: RootState) => state.app.fcm.topics], Object.values<string>);
export const selectLabels = (state: RootState) => state.app.labels;
export const selectScrollToIndex = (state: RootState) => state.app.scrollToIndex;
export const selectFeedbackSuccess = (state: RootState) => state.app.feedback.success;
export const selectPurchasing = (state: RootState) => state.app.purchasing;
/** Whether to show the banner that links to the native app. Only browsers show it. */
export const selectShowSmartBanner = (state: RootState) =>
  settings.PLATFORM !== "app" && !!state.app.featureFlags.SMART_BANNER;

export const selectWaiting = (state: RootState) => state.app.waiting;
export const selectIsWaitingForAny = (state: RootState, names: readonly string[] = []) =>
  state.app.waiting.some((name) => names.includes(name));
export const selectIsLoginPending = (state: RootState) => state.app.waiting.includes(WAITING_FOR.LOGIN);
export const selectIsResetPasswordPending = (state: RootState) =>
  state.app.waiting.includes(WAITING_FOR.RESET_PASSWORD);
export const selectIsDiningReservationPending = (state: RootState) =>
  state.app.waiting.includes(WAITING_FOR.DINING_RESERVATION);

export const selectDresscode = (state: RootState) => state.app.dresscode;
export const selectDresscodeForDate = (state: RootState, isoDate: string) => state.app.dresscode[isoDate];
export const selectCurrentDeck = (state: RootState) => state.app.deckplans.currentDeck;
export const selectHomepageConfig = (state: RootState) => state.app.homepageConfig;
export const selectHomeCopyBlock = (state: RootState) => state.app.homepage.copyBlock;
export const selectFaq = (state: RootState) => state.app.faq;
export const selectVenues = (state: RootState) => state.app.ordering.venues;
export const selectAmenities = (state: RootState) => state.app.ordering.amenities;
export const selectWineList = (state: RootState) => state.app.winelist;
export const selectPackageContent = (state: RootState) => state.app.bountiva;
export const selectDiningAndDrinks = (state: RootState) => state.app.diningAndDrinks;
export const selectDiningErrors = (state: RootState) => state.app.dining.errors;

/** Whether the itinerary page shows only the selected day instead of all days. */
export const selectItineraryIsDefaultView = (state: RootState) => state.app.itinerary.isDefaultView;
export const selectItineraryOptions = (state: RootState) => state.app.itinerary.options;
export const selectItineraryActiveToggle = (state: RootState) => state.app.itinerary.activeToggle;
/** The selected tab: "events" or "itinerary". */
export const selectItineraryToggle = (state: RootState) =>
  selectItineraryOptions(state)[state.app.itinerary.activeToggle] ?? null;

export const selectAnchorPageCollection = (state: RootState) => state.app.pageCollection;
export const selectActiveGuidedFeature = (state: RootState) => state.app.guidedFeatures.active;
export const selectGuidedFeatureList = (state: RootState) => state.app.guidedFeatures.features;

export const selectEventActivityFilter = (state: RootState) => state.app.eventActivities.filterType;
export const selectEventActivityStatusById = (state: RootState, id: string): EventActivityStatus =>
  state.app.eventActivities.status[id] ?? emptyRecord;
export const selectDailyPlannerIdToRemove = (state: RootState) => state.app.dailyPlanner.idToRemove;

export const selectShorexSelectedIndex = (state: RootState) => state.app.shorex.selectedIndex;
export const selectShorexPendingReservation = (state: RootState) => state.app.shorex.reservations.pendingReservation;
export const selectShorexRefreshError = (state: RootState) => state.app.shorex.reservations.refreshError;
export const selectShorexErrors = (state: RootState) => state.app.shorex.reservations.errors;
export const selectShorexTicket = (state: RootState) => state.app.shorex.shorexTicket;
export const selectShorexFallbackImages = (state: RootState) => state.app.shorex.images.fallbacks;
export const selectShorexImageSources = (state: RootState) => state.app.shorex.images.sources;

export const selectCreditCardApplication = (state: RootState) => state.app.vovodivs.application;
export const selectCreditCardReroute = (state: RootState) => state.app.vovodivs.reroute;
export const selectCreditCardOffers = (state: RootState) => state.app.vovodivs.offers;

export const selectUserSecurityQuestions = (state: RootState) => state.app.forgotPassword.userSecurityQuestions;
export const selectForgotPasswordEmail = (state: RootState) => state.app.forgotPassword.email;
export const selectCurrentSecurityQuestion = (state: RootState) => state.app.forgotPassword.currentQuestion;
const selectSecretQuestions = (state: RootState) => state.app.registration.secretQuestions;
export const selectSecretQuestionOptions = createSelector([selectSecretQuestions], (questions) =>
  questions.map(({ question, questionId }) => ({ label: question, value: questionId })),
);
export const selectRegistrationFidelioId = (state: RootState) => state.app.registration.fidelioId;
export const selectMissingBookingResults = (state: RootState) => state.app.missingBookings.results;
export const selectPrebookingNotifications = (state: RootState) => state.app.prebookingnotifications.notifications;
