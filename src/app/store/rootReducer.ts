import { combineReducers, type Reducer, type UnknownAction } from "@reduxjs/toolkit";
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

/** What a reset hands to the slices. What is missing gets its first value. */
type KeptState = { [Key in keyof RootState]?: Partial<RootState[Key]> };

/** What belongs to the device and to everybody outlives a sign-out. */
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
  fleet: { map: { ...initialState.fleet.map }, shipData: fleet.shipData },
  ship: { time: ship.time },
});

/**
 * The same guest goes on another voyage, and with other people. The page on the screen goes on with what is typed and
 * awaited there.
 */
function getStateKeptAtVoyageChange(state: RootState): KeptState {
  const { cruiseBookings, futureCruiseCreditDeposit, ownid, surveys, user } = state.account;
  const { code, name, time } = state.ship;
  const { layout, pageTitle, pullRefresh, rawFeatureFlags, waiting } = state.app;
  const keptState = getStateKeptAtLogout(state);
  return {
    ...keptState,
    // The app begins anew with these flags, or its pages would change until the list has been fetched again.
    app: { ...keptState.app, layout, pageTitle, pullRefresh, rawFeatureFlags, waiting },
    account: {
      cruiseBookings,
      futureCruiseCreditDeposit,
      ownid,
      surveys,
      user: {
        details: user.details,
        token: user.token,
        roles: user.roles,
        contactInfo: user.contactInfo,
        created: user.created,
        expires: user.expires,
        myCruiseToken: user.myCruiseToken,
        myCruiseTokenExpiration: user.myCruiseTokenExpiration,
        registeredGuestToken: user.registeredGuestToken,
        registeredGuestTokenExpiration: user.registeredGuestTokenExpiration,
        ssoRefreshToken: user.ssoRefreshToken,
        ssoRefreshTokenExpiration: user.ssoRefreshTokenExpiration,
        // Or the account would open to whoever has to enter the password, and its pages ask for the next sync.
        registeredGuestTokenRefreshRequired: user.registeredGuestTokenRefreshRequired,
        party: [],
        partyPrecruise: [],
        invalidAuthTokenDetected: false,
        myCruiseConnection: false,
      },
    },
    form: state.form,
    ship: { code, name, time },
  };
}

/**
 * What lets the guest on board and on the excursions, the plans, what was sent and isn't answered yet, and the flags by
 * which the app looks as before.
 */
function mergeVoyageState(state: RootState, { account, app, chat, cruise, ship }: RootState): RootState {
  const { boardingPass, cruiseBookings, hasConnectedToShip, isScheduleKnown, itinerary, schedule } = account;
  const accountSlices = { boardingPass, cruiseBookings, hasConnectedToShip, isScheduleKnown, itinerary, schedule };
  const { ownid, tickets } = account;
  const { featureFlags, purchasing, rawFeatureFlags } = app;
  const { reservations, shorexTicket } = app.shorex;
  const shorex = { ...state.app.shorex, reservations, shorexTicket };
  const ordering = { ...state.app.ordering, unanswered: app.ordering.unanswered };
  const { unansweredMessages, unsentMessages } = chat;
  return {
    ...state,
    account: { ...state.account, ...accountSlices, ownid, tickets },
    app: { ...state.app, featureFlags, ordering, purchasing, rawFeatureFlags, shorex },
    chat: { ...state.chat, unansweredMessages, unsentMessages },
    cruise: { ...state.cruise, itinerary: cruise.itinerary },
    ship: { ...state.ship, code: ship.code, name: ship.name },
  };
}

function applyReset(state: RootState, action: UnknownAction): KeptState | undefined {
  if (resetState.match(action)) return undefined;
  if (logoutComplete.match(action)) return getStateKeptAtLogout(state);
  if (resetStateKeepAuth.match(action)) return { app: { lastVersion: state.app.lastVersion } };
  if (voyageChangeReset.match(action)) return getStateKeptAtVoyageChange(state);
  if (restoreVoyageState.match(action)) return mergeVoyageState(state, action.payload);
  return state;
}

export const rootReducer: Reducer<RootState, UnknownAction, RootState> = (state, action) =>
  combinedRootReducer((state && applyReset(state, action)) as RootState | undefined, action);
