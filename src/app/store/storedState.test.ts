import { beforeEach, describe, expect, test } from "vitest";
import { FORM_NAMES } from "#core/formNames";
import { emptyForm } from "#forms/formState";
import { initialState } from "#state/initialState";
import type { RootState } from "#state/RootState";
import { createSliceWriter, loadStoredState } from "./storedState";

const storeState = (state: RootState) => createSliceWriter(state).write(state);

function storeTree(version: number | undefined, entries: Record<string, unknown>) {
  for (const [path, slice] of Object.entries(entries)) localStorage.setItem(`root/${path}`, JSON.stringify(slice));
  if (version !== undefined) localStorage.setItem("root/_persist", JSON.stringify({ version }));
}

beforeEach(() => localStorage.clear());

describe("storedState", () => {
  test("restores the whole state except `intl` and `app.waiting`", () => {
    const state: RootState = {
      ...initialState,
      app: { ...initialState.app, lastVersion: "7.1", waiting: ["LOGIN"] },
      chat: { ...initialState.chat, conversations: { convoList: null, unreadCountMap: { a: 2 }, userMap: {} } },
      intl: { locale: "en-US" },
    };
    storeState(state);
    expect(loadStoredState()).toEqual({ ...state, app: { ...state.app, waiting: [] }, intl: {} });
  });

  test.each([
    ["all forms if the app starts on the same page", "/", ["FEEDBACK", "RESERVE_EVENT"]],
    ["only forms with `outlivesPage` if the app starts on another page", "/events/7/reserve", ["FEEDBACK"]],
  ])("restores %s", (_, pathname, names) => {
    const form = { [FORM_NAMES.FEEDBACK]: { ...emptyForm, outlivesPage: true }, [FORM_NAMES.RESERVE_EVENT]: emptyForm };
    const state = { ...initialState, form, router: { location: { pathname, search: "", hash: "" } } };
    storeState(state);
    expect(Object.keys(loadStoredState().form)).toEqual(names);
    // A removed form must not come back when the app starts on its page again.
    storeTree(undefined, { "router/location": { pathname: "/" } });
    expect(Object.keys(loadStoredState().form)).toEqual(names);
  });

  test("doesn't store passwords or reset codes", () => {
    const form = (values: Record<string, unknown>) => ({ ...emptyForm, values, submitting: true });
    const location = { pathname: "/", search: "", hash: "", state: { resetCode: "4711", step: 2 } };
    const state = {
      ...initialState,
      form: {
        [FORM_NAMES.LOGIN]: form({ email: "a@example.com", password: "Tide-7gull" }),
        [FORM_NAMES.RESET_PASSWORD_GET_CODE]: form({ code: "4711" }),
        [FORM_NAMES.FEEDBACK]: form({ code: "QMR", answer: "Tide-7gull" }),
      },
      router: { location, previousLocations: [{ location, action: "PUSH" }] },
    };
    storeState(state);
    expect(JSON.stringify(localStorage)).not.toMatch(/Tide-7gull|4711/);
    const { form: forms, router } = loadStoredState();
    expect(forms[FORM_NAMES.LOGIN]?.values).toEqual({ email: "a@example.com" });
    expect(forms[FORM_NAMES.LOGIN]?.submitting).toBeFalsy();
    expect(forms[FORM_NAMES.FEEDBACK]?.values).toEqual({ code: "QMR" });
    expect(router.location?.state).toEqual({ step: 2 });
  });
});

const oldTree = {
  "account/schedule": {},
  "account/user": { token: "kept" },
  "app/cruise": {},
  "app/homepage": {},
  "app/modals": { bvz: { isOpen: true } },
  "cruise/spa": {},
};

test.each([
  ["loads state that was stored by the current version", 7, oldTree, "kept"],
  ["loads state that was stored by a newer version", 9, oldTree, "kept"],
  ["migrates state that was stored by an older version", 3, oldTree, "kept"],
  ["migrates stored state that has no version number", undefined, oldTree, "kept"],
  ["deletes stored state that can't be migrated", 3, { "account/user": { token: "kept" } }, undefined],
])("%s", (_, version, entries, token) => {
  storeTree(version, entries);
  const { account, app } = loadStoredState();
  expect(account.user.token).toBe(token);
  expect(app.modals.bvz.buyNow.isOpen).toBe(false);
  expect(app.homepage.config).toEqual({});
});

test("uses the initial value for slices that were stored as null", () => {
  storeTree(7, { ...oldTree, "app/layout": null, "account/boardingPass": null });
  const { account, app } = loadStoredState();
  expect([account.user.token, app.layout, account.boardingPass]).toEqual([
    "kept",
    initialState.app.layout,
    initialState.account.boardingPass,
  ]);
});

test("deletes all stored state if one entry can't be parsed", () => {
  storeTree(7, oldTree);
  localStorage.setItem("root/app/labels", "{");
  expect(loadStoredState()).toEqual(initialState);
  expect(localStorage).toHaveLength(0);
});
