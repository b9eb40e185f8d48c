import { defer, NEVER, type Observable, of, Subject, switchMap, throwError, timer } from "rxjs";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { FORM_NAMES } from "#core/formNames";
import { formActions } from "#forms/formActions";
import { emptyForm } from "#forms/formState";
import { createEpicTestStore } from "#net/createEpicTestStore";
import { loginFail, loginSuccess, registerUserSuccess, startLogin } from "#state/actions/account";
import { refreshShip } from "#state/actions/ship";
import { initialState } from "#state/initialState";
import { instantCreditRerouteActions } from "#state/slices/instantCredit";
import {
  crewGuestPasswordReset,
  loginOwnId,
  loginSimple,
  populateSecurityQuestions,
  registerUserAction,
  registerUserMultiAuthAction,
  resetNewPassword,
  sendAnswer,
  updateCurrentQuestion,
} from "./actions";
import { epics as crewEpics } from "./crew/api";
import { epics as keyCardEpics } from "./keycard/api";
import { epics as passkeyEpics } from "./passwordless/api";
import { epics as recoveryEpics } from "./passwordRecovery/api";
import { reducers } from "./reducers";
import { epics } from "./registration/api";
import { epics as signInEpics } from "./signIn/api";

const refusedWith = (secondaryStatusCode: string) => throwError(() => ({ status: 400, data: { secondaryStatusCode } }));

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

/** Submits the registration twice, like a guest who corrects the form after an error. */
async function register(answer: Observable<unknown>, redirect = false) {
  const postJson = vi.fn(() => answer);
  const authSuccessProcessor = () => () => [loginSuccess({ token: "t" })];
  const { dispatch, emitted, setState } = createEpicTestStore(epics, { postJson, authSuccessProcessor });
  const reroute = { redirect, offer: "gold" };
  setState((state) => ({
    ...state,
    app: { ...state.app, vovodivs: { ...state.app.vovodivs, reroute } },
    router: { location: { pathname: "/registration/step/1", search: "", hash: "" } },
  }));
  dispatch(registerUserAction("REGISTRATION", { username: " A@b.c " }));
  await vi.advanceTimersByTimeAsync(1);
  dispatch(registerUserAction("REGISTRATION", { username: " A@b.c " }));
  const actions = emitted.map(([, action]) => action as { type: string; payload?: { args?: unknown[] } });
  return { actions, types: actions.map(({ type }) => type), postJson };
}

test("returns to the credit card offer if the guest registered from there", async () => {
  const { types, actions } = await register(of({ token: "t" }));
  expect(types.slice(1, 5)).toEqual([
    loginSuccess.type,
    formActions.destroy.type,
    "REGISTER_USER_SUCCESS",
    "@@router/CALL_HISTORY_METHOD",
  ]);
  expect(actions[4]?.payload?.args?.[0]).toBe("/");
  const sentOn = await register(of({ token: "t" }), true);
  expect(sentOn.actions[4]?.payload?.args?.[0]).toBe("/vovodivs-card/gold");
  expect(sentOn.types[5]).toBe(instantCreditRerouteActions.reset.type);
});

test.each([
  ["with a password", registerUserAction("REGISTRATION", {}), false],
  [
    "with a password despite existing passkey data",
    registerUserAction("REGISTRATION", { ownIdData: { token: "x" } }),
    false,
  ],
  ["with a passkey", registerUserMultiAuthAction("REGISTRATION", { ownIdData: { token: "x" } }), true],
  [
    "with a password while passkeys are available",
    registerUserMultiAuthAction("REGISTRATION", { ownIdData: "" }),
    false,
  ],
])("detects that a guest registered %s", (_, registration, isOwnId) => {
  const authSuccessProcessor = vi.fn(() => () => [loginSuccess({ token: "t" })]);
  const { dispatch, emitted } = createEpicTestStore(epics, { postJson: () => of({}), authSuccessProcessor });
  dispatch(registration);
  expect(emitted.map(([, action]) => action)).toContainEqual(registerUserSuccess(isOwnId));
  expect(authSuccessProcessor.mock.calls[0]).toContainEqual({ isOwnId });
});

test.each([
  ["shows an error if none are stored", [], true],
  ["shows no error if some are stored", [{ questionId: "Q1", question: "Which ship?" }], false],
])("when the security questions can't be loaded, the registration %s", (_, secretQuestions, isErrorShown) => {
  const { dispatch, emitted, setState } = createEpicTestStore(epics, { getJson: () => refusedWith("ZOVID-9999") });
  setState((state) => ({ ...state, app: { ...state.app, registration: { secretQuestions } } }));
  dispatch(refreshShip());
  expect(emitted.some(([, { type }]) => type === formActions.stopSubmit.type)).toBe(isErrorShown);
});

test("opens the login page if the registration didn't sign the guest in", async () => {
  const { actions, types } = await register(refusedWith("ZOVID-5151"));
  expect(types).toContain(loginFail.type);
  expect(actions.find(({ type }) => type.startsWith("@@router"))?.payload?.args).toEqual([
    "/login",
    { emailAddress: "a@b.c", error: expect.objectContaining({ id: expect.any(String) }) },
  ]);
  const refused = await register(refusedWith("ZOVID-1000"));
  expect(refused.types).toContain(formActions.stopSubmit.type);
  expect(refused.postJson).toHaveBeenCalledTimes(2);
});

test("opens the login page if the response to a successful registration was lost", async () => {
  const outcomes = [new TypeError("Failed to fetch"), { status: 409, data: { secondaryStatusCode: "ZOVID-2013" } }];
  const { actions, types } = await register(defer(() => throwError(() => outcomes.shift())));
  expect(types.filter((type) => type === formActions.stopSubmit.type)).toHaveLength(1);
  expect(actions.find(({ type }) => type.startsWith("@@router"))?.payload?.args?.[0]).toBe("/login");
});

const SIGN_INS = [
  ["a registration", registerUserAction("REGISTRATION", {})],
  ["a registration with a passkey", registerUserMultiAuthAction("REGISTRATION", {})],
  [
    "a password reset",
    resetNewPassword({ email: "a@b.c", form: "RESET", newPassword: "New-1pass", resetCode: "4711" }),
  ],
  [
    "a passkey login",
    loginOwnId("LOGIN", { jwtId: "j", token: "t", metadata: { loginId: "a@b.c" } }, "login", { isOwnId: true }),
  ],
  ["a login with a password", startLogin({ email: "a@b.c", password: "New-1pass" })],
  ["a login with a key card", loginSimple({ form: "LOGIN", key: "4711", secret: "1980-01-01" })],
] as const;
const signInCalls = [...epics, ...recoveryEpics, ...passkeyEpics, ...signInEpics, ...keyCardEpics];

test.each(SIGN_INS)("after %s was refused, the guest can try again immediately", async (_, action) => {
  vi.spyOn(console, "error").mockReturnValue();
  const postJson = vi.fn(() => refusedWith("ZOVID-5001"));
  const { dispatch } = createEpicTestStore(signInCalls, { postJson });
  dispatch(action);
  await vi.advanceTimersByTimeAsync(2000);
  dispatch(action);
  expect(postJson).toHaveBeenCalledTimes(2);
});

test.each(SIGN_INS)("a late response to %s doesn't replace the guest who has since signed in", async (_, action) => {
  const answer = new Subject();
  const authSuccessProcessor = () => () => [loginSuccess({ token: "late" })];
  const { dispatch, emitted } = createEpicTestStore(signInCalls, {
    postJson: () => answer,
    authSuccessProcessor,
  });
  dispatch(action);
  await vi.advanceTimersByTimeAsync(1000);
  expect(answer.observed).toBe(true);
  dispatch(loginSuccess({ token: "other" }));
  emitted.length = 0;
  answer.next({ token: "late" });
  await vi.advanceTimersByTimeAsync(1000);
  expect(emitted).toEqual([]);
});

const registration = registerUserAction("REGISTRATION", {});
const passwordReset = resetNewPassword({
  email: "a@b.c",
  form: FORM_NAMES.RESET_PASSWORD_FROM_CODE,
  newPassword: "New-1pass",
  resetCode: "4711",
});

test.each([
  ["a registration", registration, [of({ details: { firstName: "ADA" } })], "Hello, Ada"],
  ["a registration that didn't sign the guest in", registration, [refusedWith("ZOVID-5151")], "please log in"],
  ["a rejected registration", registration, [refusedWith("ZOVID-2013")], "An account already exists"],
  ["a password reset", passwordReset, [of({}), of({})], "reset your password and signed you in"],
  [
    "a password reset that didn't sign the guest in",
    passwordReset,
    [of({}), refusedWith("ZOVID-9001")],
    "There was an error with login",
  ],
  ["a rejected password reset", passwordReset, [refusedWith("ZOVID-5006")], "reset code does not match"],
])("a late response to %s shows a toast instead of a page if the guest has left", async (_, action, answers, toast) => {
  vi.spyOn(console, "error").mockReturnValue();
  const remainingAnswers = [...answers];
  const postJson = () => timer(100).pipe(switchMap(() => remainingAnswers.shift() ?? NEVER));
  const authSuccessProcessor = () => () => [loginSuccess({ token: "t" }, action === passwordReset)];
  const { dispatch, emitted, setState } = createEpicTestStore([...epics, ...recoveryEpics, ...signInEpics], {
    postJson,
    authSuccessProcessor,
  });
  dispatch(action);
  setState((state) => ({ ...state, router: { location: { pathname: "/spa", search: "", hash: "" } } }));
  await vi.advanceTimersByTimeAsync(6000);
  const actions = emitted.map(([, emittedAction]) => emittedAction);
  expect(actions.filter(({ type }) => type.startsWith("@@router"))).toEqual([]);
  expect(actions).toContainEqual(expect.objectContaining({ message: expect.stringContaining(toast) }));
});

test.each([
  ["the sign-in succeeds", of({ token: "t" }), loginSuccess.type],
  ["the sign-in also fails", throwError(() => new TypeError("Failed to fetch")), formActions.stopSubmit.type],
])("tries to sign in when the response to a password reset is lost: %s", (_, signIn, outcome) => {
  vi.spyOn(console, "error").mockReturnValue();
  const postJson = vi.fn((path: string) =>
    path.includes("resetPassword") ? throwError(() => new TypeError("Failed to fetch")) : signIn,
  );
  const authSuccessProcessor = () => () => [loginSuccess({ token: "t" }, true)];
  const { dispatch, emitted } = createEpicTestStore([...recoveryEpics, ...signInEpics], {
    postJson,
    authSuccessProcessor,
  });
  dispatch(resetNewPassword({ email: "a@b.c", form: "RESET", newPassword: "New-1pass", resetCode: "4711" }));
  expect(postJson).toHaveBeenCalledTimes(2);
  const types = emitted.map(([, { type }]) => type);
  expect(types).toContain(outcome);
  expect(types).not.toContain(loginFail.type);
});

test.each([
  ["a@b.c", true],
  ["d@e.f", false],
])("shows a@b.c's reset code only if the email field still contains this address: %s, %s", (email, isShown) => {
  const { dispatch, emitted, setState } = createEpicTestStore(crewEpics, {
    postJson: () => of({ data: { confirmationResetCode: "4711" } }),
  });
  const form = { [FORM_NAMES.CREW_GUEST_PASSWORD_RESET]: { ...emptyForm, values: { email } } };
  setState((state) => ({ ...state, form }));
  dispatch(crewGuestPasswordReset("a@b.c"));
  expect(emitted.some(([, { type }]) => type === formActions.change.type)).toBe(isShown);
});

test("keeps the security question and the typed answer if there is no response", () => {
  const postJson = () => throwError(() => new TypeError("Failed to fetch"));
  const { dispatch, emitted } = createEpicTestStore(recoveryEpics, { postJson });
  dispatch(sendAnswer("Rex", "Q1", "a@b.c"));
  const types = emitted.map(([, { type }]) => type);
  expect(types).toContain(formActions.stopSubmit.type);
  expect(types).not.toContain(updateCurrentQuestion.type);
  expect(types).not.toContain(formActions.clearFields.type);
});

test("shows the next security question after a wrong answer", () => {
  const { dispatch, emitted } = createEpicTestStore(recoveryEpics, { postJson: () => refusedWith("ZOVID-5005") });
  dispatch(sendAnswer("Rex", "Q1", "a@b.c"));
  expect(emitted.map(([, { type }]) => type)).toContain(updateCurrentQuestion.type);
  const actions = [
    populateSecurityQuestions([{ code: "Q1" }, { code: "Q2" }]),
    ...Array(3).fill(updateCurrentQuestion()),
  ];
  let state = initialState.app.forgotPassword;
  const seen = actions.map((action) => {
    state = reducers.app.forgotPassword(state, action);
    return state.currentQuestion;
  });
  expect(seen).toEqual([0, 1, 1, 1]);
});
