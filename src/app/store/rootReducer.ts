import { combineReducers, type Reducer, type UnknownAction } from "@reduxjs/toolkit";
import { pick } from "#core/records";
import { formReducer } from "#forms/formReducer";
import { logoutComplete } from "#state/actions/account";
import { resetState, resetStateKeepAuth, restoreVoyageState, voyageChangeReset } from "#state/actions/app";
import { combineSliceReducers } from "#state/combineSliceReducers";
import { initialState } from "#state/initialState";
import type { RootState } from "#state/RootState";
import { iterableConfigReducer } from "#state/slices/app";
import { debugReducer } from "#state/slices/debug";
import { intlReducer } from "#state/slices/intl";
import { reducers as slices } from "../reducers";
import { routerReducer } from "./router";

const combinedRootReducer = combineReducers({
  account: combineSliceReducers("account", slices),
  app: combineSliceReducers("app", slices),
  chat: combineSliceReducers("chat", slices),
  crew: combineSliceReducers("crew", slices),
  cruise: combineSliceReducers("cruise", slices),
  debug: debugReducer,
  device: combineSliceReducers("device", slices),
  fleet: combineSliceReducers("fleet", slices),
  form: formReducer,
  intl: intlReducer,
  iterable: iterableConfigReducer,
  ship: combineSliceReducers("ship", slices),
  router: routerReducer,
});

/** Parts of the state that survive a reset. Everything else gets its initial value. */
type KeptState = { [Key in keyof RootState]?: Partial<RootState[Key]> };

/**
 * Returns the parts of the state that survive a sign-out, because they belong to the device or are the same for all
 * guests.
 */
const getStateKeptAtLogout = ({ app, device, fleet, ship }: RootState): KeptState => ({
  app: {
    featureFlags: app.featureFlags,
    guestActionConfig: { guestAction: app.guestActionConfig.guestAction },
    homepage: { ...initialState.app.homepage, marketingCard: app.homepage.marketingCard },
    homepageConfig: app.homepageConfig,
    lastVersion: app.lastVersion,
    network: app.network,
    rating: app.rating,
    registration: { ...initialState.app.registration, secretQuestions: app.registration.secretQuestions },
    shorex: { ...initialState.app.shorex, images: app.shorex.images },
  },
  device: { biometrics: device.biometrics },
  fleet: { shipData: fleet.shipData },
  ship: { time: ship.time },
});

/** Fields of `account.user` that keep the guest signed in. */
const SIGN_IN_FIELDS = [
  "details",
  "token",
  "roles",
  "contactInfo",
  "created",
  "expires",
  "myCruiseToken",
  "myCruiseTokenExpiration",
  "registeredGuestToken",
  "registeredGuestTokenExpiration",
  "ssoRefreshToken",
  "ssoRefreshTokenExpiration",
  // Keep this flag, or the account pages would open without asking for the password. They would also sync the bookings
  // again, which could make the app switch voyages again.
  "registeredGuestTokenRefreshRequired",
] as const;

/**
 * Returns the parts of the state that are kept when the guest switches to another voyage. The guest stays signed in,
 * and the open page keeps its form and waiting flags.
 */
function getStateKeptAtVoyageChange(state: RootState): KeptState {
  const { account, app, form, ship } = state;
  const keptState = getStateKeptAtLogout(state);
  return {
    ...keptState,
    // The feature flags are calculated from `rawFeatureFlags`. If the raw flags were reset, pages could disappear until
    // the flags are downloaded again.
    app: { ...keptState.app, ...pick(app, "layout", "pageTitle", "pullRefresh", "rawFeatureFlags", "waiting") },
    account: {
      ...pick(account, "cruiseBookings", "futureCruiseCreditDeposit", "ownid", "surveys"),
      user: {
        ...pick(account.user, ...SIGN_IN_FIELDS),
        party: [],
        partyPrecruise: [],
        invalidAuthTokenDetected: false,
        myCruiseConnection: false,
      },
    },
    form,
    ship: pick(ship, "code", "name", "time"),
  };
}

/**
 * Restores the parts of `lastState` that the guest needs on the voyage: bookings, boarding passes, tickets, plans, and
 * requests that got no response. Also restores the feature flags so that the app looks the same as before.
 */
const mergeVoyageState = (state: RootState, lastState: RootState): RootState => ({
  ...state,
  account: {
    ...state.account,
    ...pick(
      lastState.account,
      "boardingPass",
      "cruiseBookings",
      "hasConnectedToShip",
      "isScheduleKnown",
      "itinerary",
      "ownid",
      "schedule",
      "tickets",
    ),
  },
  app: {
    ...state.app,
    ...pick(lastState.app, "featureFlags", "purchasing", "rawFeatureFlags"),
    ordering: { ...state.app.ordering, ...pick(lastState.app.ordering, "unanswered") },
    shorex: { ...state.app.shorex, ...pick(lastState.app.shorex, "reservations", "shorexTicket") },
  },
  chat: { ...state.chat, ...pick(lastState.chat, "unansweredMessages", "unsentMessages") },
  cruise: { ...state.cruise, ...pick(lastState.cruise, "itinerary") },
  ship: { ...state.ship, ...pick(lastState.ship, "code", "name") },
});

function applyReset(state: RootState, action: UnknownAction): KeptState | undefined {
  if (resetState.match(action)) return undefined;
  if (logoutComplete.match(action)) return getStateKeptAtLogout(state);
  // This removes the token, too. `appVersionEpic` and `restoreVoyageAfterUpdate` then sign the guest in again with it.
  if (resetStateKeepAuth.match(action)) return { app: { lastVersion: state.app.lastVersion } };
  if (voyageChangeReset.match(action)) return getStateKeptAtVoyageChange(state);
  if (restoreVoyageState.match(action)) return mergeVoyageState(state, action.payload);
  return state;
}

export const rootReducer: Reducer<RootState, UnknownAction, RootState> = (state, action) =>
  combinedRootReducer((state && applyReset(state, action)) as RootState | undefined, action);
