import type { Action } from "@reduxjs/toolkit";
import { of, throwError } from "rxjs";
import { expect, test, vi } from "vitest";
import { createEpicTestStore } from "#net/createEpicTestStore";
import type { EpicDependencies } from "#net/EpicDependencies";
import { startLogin } from "#state/actions/account";
import { appResume } from "#state/actions/app";
import {
  biometricsKeyDelete,
  biometricsKeyVerifyResult,
  biometricsRetrievePassword,
  biometricsSetEnabled,
  biometricsStorePassword,
} from "../actions";
import { reducers } from "../reducers";
import { epics as signInEpics } from "./api";
import { epics } from "./biometricEpics";

const saved: string[] = [];
const biometrics = {
  saveKey: (_key: string, value: string) => of(void saved.push(value)),
  isAvailable: () => of(true),
  hasKey: () => of(true),
  deleteKey: () => throwError(() => "cancelled"),
  verifyKey: () => of('{"username":"lisenne","password":"Tide-7gull"}'),
} as unknown as EpicDependencies["biometrics"];

const dispatchAndCollect = (action: { type: string }, keyStore = biometrics) => {
  const { dispatch, emitted } = createEpicTestStore(epics, { biometrics: keyStore });
  dispatch(action);
  return emitted.map(([, emittedAction]) => emittedAction);
};

test("the action that stores the password contains the form's name", () => {
  expect(biometricsStorePassword("LOGIN")("x")).toMatchObject({ form: "LOGIN", password: "x" });
  expect(biometricsKeyVerifyResult(false, "x")).toEqual({ type: "BIOMETRICS_KEY_VERIFY_FAILURE", value: "x" });
});

test("signs in with the login that is stored on the phone", () => {
  const types = dispatchAndCollect(biometricsStorePassword("PASSWORD_ENTRY")("Tide-7gull")).map(({ type }) => type);
  expect(types).toEqual([
    "START_WAITING_FOR",
    "BIOMETRICS_KEY_SAVE_SUCCESS",
    "BIOMETRICS_SET_ENABLED",
    "form/stopSubmit",
    "DONE_WAITING_FOR",
  ]);
  expect(saved).toEqual(['{"password":"Tide-7gull"}']);
  expect(dispatchAndCollect(biometricsRetrievePassword("Who are you?"))[1]).toEqual({
    type: "START_LOGIN",
    values: { username: "lisenne", password: "Tide-7gull" },
  });
});

test.each([
  ["a cancelled fingerprint scan", () => throwError(() => "cancelled")],
  ["an unreadable stored login", () => of("{")],
])("%s shows an error in the login form", (_, verifyKey) => {
  const [, stopped, done] = dispatchAndCollect(biometricsRetrievePassword("?"), { ...biometrics, verifyKey });
  expect(stopped).toMatchObject({ type: "form/stopSubmit", payload: { _error: expect.anything() } });
  expect(done?.type).toBe("DONE_WAITING_FOR");
});

/** Returns whether the biometric login is enabled after each action. The phone always contains a login. */
function getEnabledAfterEach(actions: Action[], dependencies: Partial<EpicDependencies> = {}) {
  const { dispatch, getState } = createEpicTestStore(
    [...epics, ...signInEpics],
    { biometrics, ...dependencies },
    (state, action) => ({
      ...state,
      device: { ...state.device, biometrics: reducers.device.biometrics(state.device.biometrics, action) },
    }),
  );
  return actions.map((action) => {
    dispatch(action);
    return getState().device.biometrics.enabled;
  });
}

test("a rejected biometric login stays off until the guest stores another one", () => {
  vi.spyOn(console, "error").mockReturnValue();
  const postJson = () => throwError(() => ({ status: 401, data: { secondaryStatusCode: "ZOVID-5001" } }));
  const actions = [
    appResume(),
    biometricsRetrievePassword("Who are you?"),
    appResume(),
    appResume(),
    biometricsStorePassword("LOGIN")("Tide-8gull"),
    appResume(),
  ];
  expect(getEnabledAfterEach(actions, { postJson })).toEqual([true, false, false, false, true, true]);
});

test("the biometric login is on again if the phone couldn't delete the stored login", () => {
  const actions = [biometricsSetEnabled(false), biometricsKeyDelete("BIOMETRICS_PASSWORD_KEY")];
  expect(getEnabledAfterEach(actions)).toEqual([false, true]);
});

test("a biometric login right after a failed sign-in is sent immediately", () => {
  vi.spyOn(console, "error").mockReturnValue();
  const postJson = vi.fn(() => throwError(() => ({ status: 401 })));
  const { dispatch } = createEpicTestStore([...epics, ...signInEpics], { biometrics, postJson });
  dispatch(startLogin({ email: "a@b.c", password: "wrong" }));
  dispatch(biometricsRetrievePassword("Who are you?"));
  expect(postJson).toHaveBeenCalledTimes(2);
});
