import { settings } from "#core/settings";
import { NETWORK_STATES } from "#core/states";
import { WAITING_FOR } from "#core/waitingFor";
import type { RootState } from "../RootState";
import { createSelector } from "./createSelector";

export const selectApp = (state: RootState) => state.app;

/** The network that the app is connected to. Null until the first network check is done. */
export const selectNetworkState = (state: RootState) => state.app.network;
export const selectIsOffline = (state: RootState) => state.app.network === NETWORK_STATES.OFFLINE;
export const selectAppErrors = (state: RootState) => state.app.errors;
export const selectFeatureFlags = (state: RootState) => state.app.featureFlags;
export const selectRawFeatureFlags = (state: RootState) => state.app.rawFeatureFlags;
export const selectFlagFilePath = (state: RootState) => state.app.flagFilePath;
export const selectFcmTopics = createSelector([(state: RootState) => state.app.fcm.topics], Object.values<string>);
export const selectPurchasing = (state: RootState) => state.app.purchasing;
/** Whether to show the banner that links to the native app. Only browsers show it. */
export const selectShowSmartBanner = (state: RootState) =>
  settings.PLATFORM !== "app" && !!state.app.featureFlags.SMART_BANNER;

export const selectWaiting = (state: RootState) => state.app.waiting;
export const selectIsWaitingForAny = (state: RootState, names: readonly string[] = []) =>
  state.app.waiting.some((name) => names.includes(name));
export const selectIsLoginPending = (state: RootState) => state.app.waiting.includes(WAITING_FOR.LOGIN);

export const selectVenues = (state: RootState) => state.app.ordering.venues;
export const selectItineraryOptions = (state: RootState) => state.app.itinerary.options;
/** The selected tab: "events" or "itinerary". */
export const selectItineraryToggle = (state: RootState) =>
  selectItineraryOptions(state)[state.app.itinerary.activeToggle] ?? null;

export const selectAnchorPageCollection = (state: RootState) => state.app.pageCollection;
export const selectActiveGuidedFeature = (state: RootState) => state.app.guidedFeatures.active;
export const selectGuidedFeatureList = (state: RootState) => state.app.guidedFeatures.features;

export const selectShorexPendingReservation = (state: RootState) => state.app.shorex.reservations.pendingReservation;
export const selectShorexErrors = (state: RootState) => state.app.shorex.reservations.errors;
export const selectShorexFallbackImages = (state: RootState) => state.app.shorex.images.fallbacks;
export const selectShorexImageSources = (state: RootState) => state.app.shorex.images.sources;

export const selectPrebookingNotifications = (state: RootState) => state.app.prebookingnotifications.notifications;
