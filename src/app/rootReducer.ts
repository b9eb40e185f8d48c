import { combineReducers, type Reducer, type UnknownAction } from "@reduxjs/toolkit";
import { formReducer } from "#forms/formReducer";
import { logoutComplete } from "#state/actions/account";
import { resetState, resetStateKeepAuth, voyageChangeReset } from "#state/actions/app";
import { initialState } from "#state/initialState";
import type { RootState } from "#state/RootState";
import type { CombinedKey } from "#state/Slices";
import { iterableConfigReducer } from "#state/slices/app";
import { intlReducer } from "#state/slices/intl";
import { features } from "./features";
import { routerReducer } from "./router";

function keepFirst<Value>(first: Value): Reducer<Value> {
  return (state = first) => state;
}

/** A key of the tree, combined from what the features give to it. A slice that nobody changes keeps its first value. */
function combineSlices<Key extends CombinedKey>(key: Key): Reducer<RootState[Key]> {
  const given: Record<string, Reducer> = Object.assign({}, ...features.map(({ reducers }) => reducers?.[key]));
  const slices = Object.entries(initialState[key]).map(([name, first]) => [name, given[name] ?? keepFirst(first)]);
  return combineReducers(Object.fromEntries(slices)) as never;
}

const combinedRootReducer = combineReducers({
  account: combineSlices("account"),
  app: combineSlices("app"),
  chat: combineSlices("chat"),
  crew: combineSlices("crew"),
  cruise: combineSlices("cruise"),
  debug: keepFirst(initialState.debug),
  device: combineSlices("device"),
  fleet: combineSlices("fleet"),
  form: formReducer,
  intl: intlReducer,
  iterable: iterableConfigReducer,
  ship: combineSlices("ship"),
  router: routerReducer,
});

/** What a reset hands to the slices. What is missing gets its first value. */
type KeptState = { [Key in keyof RootState]?: Partial<RootState[Key]> };

/** What belongs to the device and to everybody outlives a sign-out. */
const keptAtLogout = ({ app, device, fleet, ship }: RootState): KeptState => ({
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

/** The same guest goes on another voyage, and with other people. */
function keptAtVoyageChange(state: RootState): KeptState {
  const { cruiseBookings, futureCruiseCreditDeposit, user } = state.account;
  const { code, name, time } = state.ship;
  return {
    ...keptAtLogout(state),
    account: {
      cruiseBookings,
      futureCruiseCreditDeposit,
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
        party: [],
        partyPrecruise: [],
        invalidAuthTokenDetected: false,
        myCruiseConnection: false,
      },
    },
    ship: { code, name, time },
  };
}

function withReset(state: RootState, action: UnknownAction): KeptState | undefined {
  if (resetState.match(action)) return undefined;
  if (logoutComplete.match(action)) return keptAtLogout(state);
  if (resetStateKeepAuth.match(action)) return { app: { lastVersion: state.app.lastVersion } };
  if (voyageChangeReset.match(action)) return keptAtVoyageChange(state);
  return state;
}

export const rootReducer: Reducer<RootState, UnknownAction, RootState> = (state, action) =>
  combinedRootReducer((state && withReset(state, action)) as RootState | undefined, action);
