import type { Action } from "@reduxjs/toolkit";
import { of } from "rxjs";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { settings } from "#core/settings";
import { createEpicTestStore } from "#net/createEpicTestStore";
import type { RequestOptions } from "#net/RequestOptions";
import { loginSuccess, logout, logoutComplete, tokenVerifySuccess } from "#state/actions/account";
import { initialState } from "#state/initialState";
import { iterableTrackPushOpen } from "../actions";
import { marketingCalls } from "./api";

const getToken = vi.fn(async () => ({ token: "phone" }));

beforeEach(() => {
  Object.assign(settings, {
    MARKETING_API_KEY: "key",
    MARKETING_BASE_URL: "https://marketing.test",
    APP_BUNDLE_ID: "app",
  });
  const Plugins = { FirebaseMessaging: { getToken } };
  Object.assign(window, { Capacitor: { Plugins, getPlatform: () => "ios" } });
});
afterEach(() => {
  delete window.Capacitor;
});

const { account } = initialState;
const member = { userID: "1", firstName: "Ada", lastName: "Lovelace", tollardId: "4711", birthDate: "" };

function runEpics(emailAddress?: string) {
  const sent: [path: string, body: unknown][] = [];
  const postIterableJson = (path: string, { body, config }: RequestOptions = {}) => {
    expect(config).toEqual({ apiKey: "key", baseUrl: "https://marketing.test" });
    sent.push([path.replace(/.*\//, ""), body]);
    return of(204);
  };
  const driven = createEpicTestStore(marketingCalls, { postIterableJson }, (state, action) =>
    logoutComplete.match(action) ? { ...state, account } : state,
  );
  const contactInfo = { ...account.user.contactInfo, city: "Sitka", emailAddress };
  driven.setState((state) => ({
    ...state,
    account: { ...account, user: { ...account.user, tollardId: "4711", party: [member], contactInfo } },
  }));
  const act = async (...actions: Action[]) => {
    for (const action of actions) driven.dispatch(action);
    await new Promise((resolve) => setTimeout(resolve));
    return sent.splice(0);
  };
  return act;
}

test("keeps the guest's phone registered for marketing until the guest signs out", async () => {
  const act = runEpics("ada@example.com");
  const dataFields = { email: "ada@example.com", firstName: "Ada", lastName: "Lovelace", city: "Sitka" };
  const phone = { phoneType: "ios", appVersion: "unknown" };
  expect(await act(tokenVerifySuccess({} as never))).toEqual([
    ["update", { userId: "4711", dataFields, mergeNestedObjects: true }],
    [
      "registerDeviceToken",
      { userId: "4711", device: { token: "phone", platform: "GCM", applicationName: "app", dataFields: phone } },
    ],
  ]);
  expect(await act(iterableTrackPushOpen({ campaignId: "7" as never, messageId: "m" }))).toEqual([]);
  expect(await act(iterableTrackPushOpen({ campaignId: 7, templateId: 8, messageId: "m" }))).toEqual([
    ["trackPushOpen", { userId: "4711", campaignId: 7, templateId: 8, messageId: "m" }],
  ]);
  expect(await act(logout(), logoutComplete())).toEqual([["disableDevice", { userId: "4711", token: "phone" }]]);
  expect(await act(tokenVerifySuccess({} as never), logout())).toEqual([]);
});

test("doesn't register a phone for marketing if the guest signs out during the request", async () => {
  const act = runEpics("ada@example.com");
  const sent = await act(loginSuccess({} as never), logout(), logoutComplete());
  expect(sent.map(([path]) => path)).toEqual(["update", "disableDevice"]);
});

test("doesn't send a marketing profile without an email address", async () => {
  expect(await runEpics()(loginSuccess({} as never), logout())).toEqual([["disableDevice", expect.anything()]]);
  delete window.Capacitor;
  expect(await runEpics("ada@example.com")(loginSuccess({} as never), logout())).toEqual([]);
});
