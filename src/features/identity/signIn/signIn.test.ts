import type { Action } from "@reduxjs/toolkit";
import { delay, NEVER, of, Subject, throwError } from "rxjs";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { createEpicTestStore } from "#net/createEpicTestStore";
import type { SignInOptions } from "#net/EpicDependencies";
import {
  editContactInfoSuccess,
  fetchBookingVoyageAction,
  getParty,
  getPrecruisePartyAction,
  linkBookingSuccess,
  loginSuccess,
  logout,
  refreshContactInfo,
  refreshToken,
  startLogin,
  tokenVerifySuccess,
  updateUserData,
} from "#state/actions/account";
import { locationChanged } from "#state/actions/app";
import { startScheduleRefresh } from "#state/actions/events";
import { getPreCruiseItineraryAction } from "#state/actions/excursions";
import { fetchPurchasesAction } from "#state/actions/purchases";
import { guestLeftPage } from "#state/actions/router";
import { initialState } from "#state/initialState";
import { instantCreditApplicationActions } from "#state/slices/instantCredit";
import { reducers as slices } from "#state/slices/reducers";
import type { UserRecord } from "#state/types/account";
import {
  checkForFidelioData,
  connectMissingBooking,
  findMissingBookingAction,
  getContactInfoSuccess,
  invalidAuthTokenDetected,
  registeredGuestTokenRefreshRequired,
  registeredGuestTokenRefreshSuccess,
  syncUserDataAction,
  syncUserDataAndVerifyToken,
  syncUserDataFailure,
  syncUserDataSuccess,
  tokenVerifyFailure,
  verifyToken,
} from "../actions";
import { setCookie } from "../crew/setCookie";
import { epics } from "../epics";
import { userReducer } from "../reducers";
import { authSuccessProcessor } from "./authSuccessProcessor";

beforeEach(() => {
  vi.useFakeTimers({ now: new Date("2026-03-10T10:00:00Z") });
});
afterEach(() => {
  vi.useRealTimers();
});

const booking = (sailDate: string, disembarkationDate: string, ship: object) => ({
  bookingNumber: sailDate,
  shipCode: "",
  sailDate,
  disembarkationDate,
  ...ship,
});
const later = booking("20260901", "20260908", { shipCode: "QB" });
const next = booking("20260401", "20260408", { shipName: "Quillmar Pellaven" });

test.each<[string, UserRecord, SignInOptions, string[]]>([
  [
    "doesn't change the active ship if the guest has an id on a ship",
    { principal: "7", details: { bookings: [next] } },
    {},
    [],
  ],
  ["makes the next voyage's ship the active one", { details: { bookings: [later, next] } }, {}, ["UPDATE_ACTIVE_SHIP"]],
  ["doesn't update the active ship if it stays the same", { shipCode: "QP", details: { bookings: [next] } }, {}, []],
  ["ignores an unknown ship", { details: { bookings: [{ ...next, shipName: "Wanderer" }] } }, {}, []],
  [
    "stores the password for the biometric login",
    {},
    { enableBiometrics: true, password: "p" },
    ["BIOMETRICS_STORE_PASSWORD"],
  ],
  ["remembers that the guest has a passkey", {}, { isOwnId: true }, ["promptEnrollment/ownIdLogInSuccess"]],
])("a sign-in %s", (_, user, options, further) => {
  const actions = authSuccessProcessor({ type: "" }, initialState, {} as never, options)(user);
  const always = ["LOGIN_SUCCESS", "network/updateNetworkState"];
  expect(actions.map(({ type }) => type).filter((type) => !always.includes(type))).toEqual(further);
  const ship = actions.find(({ type }) => type === "UPDATE_ACTIVE_SHIP");
  if (ship) expect(ship).toMatchObject({ shipData: { code: "QP", name: "Quillmar Pellaven" } });
});

test("redirects crew members to the crew pages after they sign in", () => {
  const crew = { roles: ["CREW"], principal: "9", details: { bookings: [next] } };
  const actions = authSuccessProcessor({ type: "" }, initialState, {} as never, { enableBiometrics: true })(crew);
  expect(actions.map(({ type }) => type)).toEqual(["CREW_LOGIN_SUCCESS", "@@router/CALL_HISTORY_METHOD"]);
  expect(document.cookie).toContain('crewUser="9"');
});

test.each<[string, UserRecord, boolean]>([
  ["the same guest", { token: "p", tollardId: "T1", details: { userName: "a@b.c" } }, false],
  ["a different guest", { token: "p", details: { userName: "a@b.c" } }, true],
])("signs out a key card guest only if a different guest signs in: %s", async (_, user, isAnother) => {
  const postJson = () => of(user).pipe(delay(100));
  const dependencies = { postJson, authSuccessProcessor, cancelAllLocalNotifications: vi.fn() };
  const { dispatch, emitted, setState } = createEpicTestStore(epics, dependencies);
  const holder = { ...initialState.account.user, token: "card", principal: "7", tollardId: "T1" };
  setState((state) => ({ ...state, account: { ...state.account, user: holder } }));
  dispatch(startLogin({ email: "a@b.c", password: "p" }));
  await vi.advanceTimersByTimeAsync(100);
  const types = emitted.map(([, { type }]) => type);
  expect(types).toContain("network/updateNetworkState");
  expect(types.slice(0, types.indexOf("LOGIN_SUCCESS"))).toEqual([
    "START_WAITING_FOR",
    ...(isAnother ? ["CLEAR_TOKEN", "logout/complete"] : []),
  ]);
});

test("merges a new user record into the stored user", () => {
  const first = { token: "t", principal: "7", details: { firstName: "Orvan", bookings: [next] } };
  const stored = userReducer(undefined, loginSuccess(first));
  const user = userReducer(
    stored,
    loginSuccess({ token: "u", roles: null as never, details: { lastName: "Tessaly", loyaltyLevel: null as never } }),
  );
  expect(user).toMatchObject({ token: "u", roles: [], principal: "7", details: { lastName: "Tessaly" } });
  expect(stored.details).toEqual({ firstName: "Orvan" });
  expect(user.details).toEqual({ lastName: "Tessaly" });
});

test("a user record without a token doesn't sign the guest out", () => {
  const stored = userReducer(undefined, loginSuccess({ token: "t", principal: "7" }));
  const user = userReducer(stored, tokenVerifySuccess({ token: null, principal: null } as never));
  expect(user).toMatchObject({ token: "t", principal: null });
});

test("keeps the phone's message service signed in if a token check returns no token", async () => {
  const setUserData = vi.fn();
  vi.stubGlobal("Capacitor", { Plugins: { Messages: { setUserData, setEnabled: vi.fn() } } });
  const { dispatch } = createEpicTestStore(epics, {}, (state, action) => ({
    ...state,
    account: { ...state.account, user: userReducer(state.account.user, action) },
  }));
  dispatch(loginSuccess({ token: "t", principal: "7" }));
  dispatch(tokenVerifySuccess({ token: null, principal: null } as never));
  await vi.advanceTimersByTimeAsync(0);
  expect(setUserData.mock.calls).toEqual([[{ token: "t", mailbox: "7" }], [{ token: "t", mailbox: "" }]]);
  vi.unstubAllGlobals();
});

test("keeps asking for the password until the guest signs in again", () => {
  const locked = [loginSuccess({ token: "t" }), registeredGuestTokenRefreshRequired()].reduce(userReducer, undefined);
  const isLocked = (token: string) =>
    !!userReducer(locked, loginSuccess({ token })).registeredGuestTokenRefreshRequired;
  expect([isLocked("t"), isLocked("u")]).toEqual([true, false]);
});

test("only the booking sync changes the stored user's ship", () => {
  const records = [loginSuccess, tokenVerifySuccess, updateUserData, updateUserData].map((create, index) =>
    create({ token: "t", shipCode: ["QP", "QB", undefined, "QB"][index] }),
  );
  let user = initialState.account.user;
  const ships = records.map((action) => {
    user = userReducer(user, action);
    return user.shipCode;
  });
  expect(ships).toEqual(["QP", "QP", "QP", "QB"]);
});

test("ignores a second sign-out while the first is still running", async () => {
  setCookie("currentUser", {});
  const answer = new Subject();
  const deleteJson = vi.fn(() => answer);
  const dependencies = { deleteJson, cancelAllLocalNotifications: vi.fn() };
  const { dispatch, emitted, setState } = createEpicTestStore(epics, dependencies, (state, action) => ({
    ...state,
    app: { ...state.app, waiting: slices.app.waiting(state.app.waiting, action) },
  }));
  setState((state) => ({
    ...state,
    account: { ...state.account, user: { ...state.account.user, token: "t", tollardId: "T1" } },
    app: { ...state.app, network: "CLOUD" },
  }));
  dispatch(logout({ target: "/login", emailAddress: "a@b.c" }));
  await vi.advanceTimersByTimeAsync(1000);
  // The reminders are cancelled immediately, because the guest may close the app before the server responds.
  expect(dependencies.cancelAllLocalNotifications).toHaveBeenCalledOnce();
  // These actions must not send the token, because it may already be invalid.
  dispatch(verifyToken());
  dispatch(syncUserDataAction());
  dispatch(logout());
  answer.next(204);
  answer.complete();
  await vi.runOnlyPendingTimersAsync();
  expect(deleteJson).toHaveBeenCalledOnce();
  expect(emitted.map(([, action]) => action)).toMatchObject([
    { type: "START_WAITING_FOR" },
    { type: "LOGOUT_SUCCESS" },
    { type: "logout/complete" },
    { payload: { method: "replace", args: ["/login", { emailAddress: "a@b.c" }] } },
    { type: "DONE_WAITING_FOR" },
  ]);
  expect(document.cookie).not.toContain("currentUser");
  // After the sign-out has finished, the next one isn't throttled.
  dispatch(logout());
  expect(deleteJson).toHaveBeenCalledTimes(2);
});

test.each([
  ["doesn't sign the previous guest in again", loginSuccess({ token: "password" })],
  ["doesn't restore tokens that have since been renewed", registeredGuestTokenRefreshSuccess({ token: "password" })],
])("a late response to a token check %s", (_, newerTokens) => {
  const answer = new Subject();
  const { dispatch, emitted, setState } = createEpicTestStore(epics, { getJson: () => answer });
  setState((state) => ({
    ...state,
    account: { ...state.account, user: { ...state.account.user, token: "key card" } },
    app: { ...state.app, network: "CLOUD" },
  }));
  dispatch(verifyToken());
  dispatch(newerTokens);
  answer.next({ token: "key card" });
  expect(emitted.map(([, { type }]) => type)).not.toContain(tokenVerifySuccess.type);
});

test("ignores the rejection of a token that has since been replaced", () => {
  const answer = new Subject();
  const { dispatch, emitted, setState } = createEpicTestStore(epics, { putJson: () => answer });
  const user = { ...initialState.account.user, token: "old", tollardId: "T1", roles: ["MOBILE_GUEST_LOGGED_IN"] };
  setState((state) => ({ ...state, account: { ...state.account, user } }));
  dispatch(syncUserDataAction());
  expect(answer.observed).toBe(true);
  dispatch(registeredGuestTokenRefreshSuccess({ token: "new" }));
  answer.error({ status: 401 });
  expect(emitted.map(([, { type }]) => type)).not.toContain(invalidAuthTokenDetected.type);
});

test("a late response with older contact details doesn't replace those that the guest has just saved", () => {
  const answer = new Subject();
  const { contactInfo } = initialState.account.user;
  const { dispatch, emitted, setState } = createEpicTestStore(epics, { getJson: () => answer });
  setState((state) => ({ ...state, account: { ...state.account, user: { ...state.account.user, token: "t" } } }));
  dispatch(refreshContactInfo());
  dispatch(editContactInfoSuccess({ userInformation: contactInfo, emailAddress: "a@b.c" }));
  answer.next({ userInformation: contactInfo });
  expect(emitted.map(([, { type }]) => type)).not.toContain(getContactInfoSuccess.type);
});

test("counts the contact details as loaded if the guest saves changes while they are loading", () => {
  const { contactInfo } = initialState.account.user;
  const { dispatch, emitted, setState } = createEpicTestStore(epics, { getJson: () => NEVER });
  setState((state) => ({ ...state, account: { ...state.account, user: { ...state.account.user, token: "t" } } }));
  dispatch(refreshContactInfo());
  dispatch(editContactInfoSuccess({ userInformation: contactInfo, emailAddress: "a@b.c" }));
  expect(emitted.map(([, action]) => action)).toContainEqual(instantCreditApplicationActions.setFetchedContact(true));
});

const TOKEN_RENEWAL_FAILED = ["error/epicError", "syncUserDataAndVerifyTokenFailure"];
test.each<[string, Action[], string[]]>([
  [
    "succeeds when the sync and the token check succeed",
    [syncUserDataSuccess({}), tokenVerifySuccess({ token: "t" })],
    [verifyToken.type, "syncUserDataAndVerifyTokenSuccess"],
  ],
  [
    "fails without a token check when the sync fails",
    [syncUserDataFailure({ error: "refused" })],
    TOKEN_RENEWAL_FAILED,
  ],
  [
    "fails when the token check fails",
    [syncUserDataSuccess({}), tokenVerifyFailure("refused")],
    [verifyToken.type, ...TOKEN_RENEWAL_FAILED],
  ],
])("renewing the tokens %s", (_, outcomes, expected) => {
  const { dispatch, emitted } = createEpicTestStore(epics, { putJson: () => NEVER, getJson: () => NEVER });
  dispatch(syncUserDataAndVerifyToken());
  for (const outcome of outcomes) dispatch(outcome);
  const renewal = emitted.filter(
    ([, action]) => !("name" in action) || action.name === syncUserDataAndVerifyToken.type,
  );
  expect(renewal.map(([, { type }]) => type)).toEqual([
    "START_WAITING_FOR",
    syncUserDataAction.type,
    ...expected,
    "DONE_WAITING_FOR",
  ]);
  const failure = renewal.find(([, { type }]) => type === "syncUserDataAndVerifyTokenFailure");
  if (failure) expect(failure[1]).toMatchObject({ payload: "refused" });
});

test("renewing the tokens fails when the server doesn't respond", async () => {
  const { dispatch, emitted } = createEpicTestStore(epics, { putJson: () => NEVER, getJson: () => of({}) });
  dispatch(syncUserDataAndVerifyToken());
  await vi.advanceTimersByTimeAsync(30_000);
  expect(emitted.map(([, { type }]) => type).slice(-3)).toEqual([
    "error/epicError",
    "syncUserDataAndVerifyTokenFailure",
    "DONE_WAITING_FOR",
  ]);
});

test.each([
  [
    "opens the list of bookings if the guest stays on the page",
    "/account/bookings/missing/connect",
    ["/account/bookings/missing/connect", "/account/bookings/"],
  ],
  ["doesn't open another page if the guest has left", "/spa", []],
])("linking a missing booking %s", (_, pathname, expected) => {
  const [people, linked] = [new Subject(), new Subject()];
  const { dispatch, emitted, setState } = createEpicTestStore(epics, { getJson: () => people, postJson: () => linked });
  const open = (path: string) => {
    const location = { pathname: path, search: "", hash: "" };
    setState((state) => ({ ...state, router: { location } }));
    dispatch(guestLeftPage());
  };
  dispatch(findMissingBookingAction({ bookingID: "QPX777" }));
  // If the app starts slowly, the `locationChanged` action for its first page may not arrive until now. It must not
  // cancel the search.
  dispatch(locationChanged({ pathname: "/account/bookings/missing", search: "", hash: "" }));
  if (!expected.length) open(pathname);
  people.next([{ userID: "7" }]);
  open("/account/bookings/missing/connect");
  dispatch(connectMissingBooking({ userID: "7" }));
  open(pathname);
  linked.next({ principal: "7" });
  const moves = emitted.flatMap(
    ([, action]) => (action as { payload?: { args?: unknown[] } }).payload?.args?.[0] ?? [],
  );
  expect(moves).toEqual(expected);
  const followers = [
    linkBookingSuccess,
    getPreCruiseItineraryAction,
    fetchBookingVoyageAction,
    getPrecruisePartyAction,
    getParty,
    startScheduleRefresh,
    fetchPurchasesAction,
  ];
  const types = followers.map(({ type }) => type);
  expect(emitted.map(([, { type }]) => type)).toEqual(expect.arrayContaining(types));
});

test("shows a toast if linking a missing booking fails after the guest has left the page", () => {
  const linked = new Subject();
  const { dispatch, emitted, setState } = createEpicTestStore(epics, { postJson: () => linked });
  dispatch(connectMissingBooking({ userID: "7" }));
  setState((state) => ({ ...state, router: { location: { pathname: "/spa", search: "", hash: "" } } }));
  linked.error({ status: 400 });
  expect(emitted.map(([, action]) => action)).toContainEqual(
    expect.objectContaining({ message: expect.stringContaining("not able to add that booking") }),
  );
});

test("loads the party as soon as the guest has an id on the ship", () => {
  const { dispatch, emitted, setState } = createEpicTestStore(epics, { postJson: () => of({ principal: "7" }) });
  const details = {
    userName: "a@b.c",
    firstName: "Ada",
    lastName: "Brask",
    birthDate: "1980-03-05",
    countryCode: "US",
    postalCode: "98101",
  };
  setState((state) => ({
    ...state,
    account: { ...state.account, cruiseBookings: [next], user: { ...state.account.user, token: "t", details } },
    app: { ...state.app, network: "CLOUD" },
  }));
  dispatch(checkForFidelioData());
  expect(emitted.map(([, { type }]) => type)).toEqual([
    "START_WAITING_FOR",
    linkBookingSuccess.type,
    getParty.type,
    "DONE_WAITING_FOR",
  ]);
});

test.each([
  ["a token check", verifyToken()],
  ["a token refresh", refreshToken("7")],
])("loads the schedule after %s only if the guest has a new id on the ship", (_, action) => {
  const loadsSchedule = ["7", undefined, "8"].map((principal) => {
    const answer = () => of({ token: "t", principal });
    const { dispatch, emitted, setState } = createEpicTestStore(epics, { getJson: answer, putJson: answer });
    const user = { ...initialState.account.user, token: "t", principal: "7" };
    setState((state) => ({
      ...state,
      account: { ...state.account, user },
      app: { ...state.app, network: "SHIP" },
    }));
    dispatch(action);
    return emitted.some(([, { type }]) => type === startScheduleRefresh.type);
  });
  expect(loadsSchedule).toEqual([false, false, true]);
});

test.each([
  [401, true],
  [403, true],
  [404, true],
  [500, false],
  [undefined, false],
])("checks whether a response with status %s means that the token is invalid: %s", (status, isRejected) => {
  const { dispatch, emitted, setState } = createEpicTestStore(epics, { getJson: () => throwError(() => ({ status })) });
  setState((state) => ({
    ...state,
    account: { ...state.account, user: { ...state.account.user, token: "t" } },
    app: { ...state.app, network: "CLOUD" },
  }));
  dispatch(verifyToken());
  const types = emitted.map(([, { type }]) => type);
  expect(types.includes(invalidAuthTokenDetected.type)).toBe(isRejected);
});
