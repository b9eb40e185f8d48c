import { expect, test } from "vitest";
import { isPlainRecord } from "#core/isPlainRecord";
import { logoutComplete } from "#state/actions/account";
import {
  resetState,
  resetStateKeepAuth,
  resetStateOnVersionChange,
  restoreVoyageState,
  voyageChangeReset,
} from "#state/actions/app";
import { mainContentError } from "#state/actions/errors";
import { initialState } from "#state/initialState";
import type { RootState } from "#state/RootState";
import { reducers } from "../reducers";
import { rootReducer } from "./rootReducer";

const first = rootReducer(undefined, { type: "first" });

test("the root reducer creates the complete initial state", () => {
  expect({ ...first, router: {}, debug: initialState.debug }).toEqual(initialState);
});

test("a restart forgets that the last page had an error", () => {
  const lastState = rootReducer(first, mainContentError());
  expect(lastState.app.errors).toEqual({ mainContentError: true });
  expect(rootReducer(lastState, resetStateOnVersionChange()).app.errors).toEqual({ mainContentError: false });
});

test("no two features provide a reducer for the same slice", () => {
  const getReducerPaths = (reducers: object, before = ""): string[] =>
    Object.entries(reducers).flatMap(([name, given]) =>
      typeof given === "function" ? `${before}${name}` : getReducerPaths(given, `${before}${name}.`),
    );
  const paths = reducers.flatMap((given) => getReducerPaths(given));
  const isDuplicate = (path: string) => paths.filter((other) => `${other}.`.startsWith(`${path}.`)).length > 1;
  expect(paths.filter(isDuplicate)).toEqual([]);
});

/** Replaces all values at the given depth with the marker "used". */
function markValues(value: unknown, depth: number): unknown {
  if (!depth || !isPlainRecord(value) || !Object.keys(value).length) return "used";
  return Object.fromEntries(Object.entries(value).map(([name, member]) => [name, markValues(member, depth - 1)]));
}
const findMarkedPaths = (value: unknown, path: string[] = []): string[] => {
  if (value === "used") return [path.join(".")];
  if (!isPlainRecord(value)) return [];
  return Object.entries(value).flatMap(([name, member]) => findMarkedPaths(member, [...path, name]));
};

function createMarkedState() {
  const state = markValues({ ...first, router: undefined }, 3) as RootState;
  const user = Object.fromEntries([...signInFields, "principal", "morrickId"].map((name) => [name, "used"]));
  Object.assign(state.account.user, user);
  state.app.registration.email = "used";
  return state;
}

const signInFields = [
  "token",
  "created",
  "expires",
  "myCruiseToken",
  "myCruiseTokenExpiration",
  "registeredGuestToken",
  "registeredGuestTokenExpiration",
  "ssoRefreshToken",
  "ssoRefreshTokenExpiration",
  "registeredGuestTokenRefreshRequired",
];
const pathsKeptAtLogout = [
  "app.featureFlags",
  "app.guestActionConfig.guestAction",
  "app.homepage.marketingCard",
  "app.homepageConfig",
  "app.lastVersion",
  "app.network",
  "app.rating.promptDates",
  "app.rating.userRated",
  "app.registration.secretQuestions",
  "app.shorex.images",
  "device.biometrics.available",
  "device.biometrics.enabled",
  "fleet.shipData",
  "ship.time",
];
test.each<[{ type: string }, string[]]>([
  [resetState(), []],
  [resetStateKeepAuth(), ["app.lastVersion"]],
  [logoutComplete(), pathsKeptAtLogout],
  [
    voyageChangeReset(),
    [
      ...pathsKeptAtLogout,
      ...["layout.footerVisible", "layout.headerVisible", "pageTitle", "pullRefresh"].map((name) => `app.${name}`),
      "app.rawFeatureFlags",
      "app.waiting",
      "account.cruiseBookings",
      "account.futureCruiseCreditDeposit",
      "account.ownid.postLoginEnrollment",
      "account.ownid.promptEnrollment",
      "account.surveys",
      ...["details", "roles", "contactInfo", ...signInFields].map((name) => `account.user.${name}`),
      "form",
      "ship.code",
      "ship.name",
    ],
  ],
])("the action %j keeps only the expected parts of the state", (action, kept) => {
  const state = createMarkedState();
  expect(findMarkedPaths(rootReducer({ ...state, router: first.router }, action)).sort()).toEqual([...kept].sort());
});

test("restoreVoyageState restores only the voyage's data, feature flags and unconfirmed changes", () => {
  const restored = rootReducer(first, restoreVoyageState(createMarkedState()));
  expect(findMarkedPaths(restored).sort()).toEqual([
    "account.boardingPass",
    "account.cruiseBookings",
    "account.hasConnectedToShip",
    "account.isScheduleKnown",
    "account.itinerary",
    "account.ownid.postLoginEnrollment",
    "account.ownid.promptEnrollment",
    ...Object.keys(initialState.account.schedule)
      .map((name) => `account.schedule.${name}`)
      .sort(),
    "account.tickets",
    "app.featureFlags",
    "app.ordering.unanswered",
    "app.purchasing.inDoubt",
    "app.purchasing.info",
    "app.rawFeatureFlags",
    "app.shorex.reservations",
    "app.shorex.shorexTicket",
    "chat.unansweredMessages",
    "chat.unsentMessages",
    "cruise.itinerary",
    "ship.code",
    "ship.name",
  ]);
});
