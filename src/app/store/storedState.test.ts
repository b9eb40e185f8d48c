import { configureStore, type UnknownAction } from "@reduxjs/toolkit";
import { beforeEach, describe, expect, test, vi } from "vitest";
import { FORM_NAMES } from "#core/formNames";
import { emptyForm } from "#forms/formState";
import { initialState } from "#state/initialState";
import type { RootState } from "#state/RootState";
import { purgeStoredState } from "./purgeStoredState";
import { createStatePersistor, loadStoredState } from "./storedState";

const store = (state: RootState = initialState) =>
  configureStore({
    reducer: (current: RootState = state, { next }: UnknownAction) => (next as RootState | undefined) ?? current,
    devTools: false,
  });

const storedEntry = (path: string) => JSON.parse(localStorage.getItem(`root/${path}`) ?? "null");

function storeTree(version: number | undefined, entries: Record<string, unknown>) {
  for (const [path, slice] of Object.entries(entries)) localStorage.setItem(`root/${path}`, JSON.stringify(slice));
  if (version !== undefined) localStorage.setItem("root/_persist", JSON.stringify({ version }));
}

beforeEach(() => {
  localStorage.clear();
  // What a test leaves to be written later would find no storage any more.
  vi.useFakeTimers();
});

describe("the stored state", () => {
  test("comes back as it was, but for what belongs to one run", () => {
    const state: RootState = {
      ...initialState,
      app: { ...initialState.app, lastVersion: "7.1", waiting: ["LOGIN"] },
      chat: { ...initialState.chat, conversations: { convoList: null, unreadCountMap: { a: 2 }, userMap: {} } },
      intl: { locale: "en-US" },
    };
    createStatePersistor(store(state)).write();
    expect(loadStoredState()).toEqual({ ...state, app: { ...state.app, waiting: [] }, intl: {} });
  });

  test.each([
    ["on its page", "/", ["FEEDBACK", "RESERVE_EVENT"]],
    ["on another", "/events/7/reserve", ["FEEDBACK"]],
  ])("has a form that goes with its page only where the app begins %s", (_where, pathname, names) => {
    const form = { [FORM_NAMES.FEEDBACK]: { ...emptyForm, outlivesPage: true }, [FORM_NAMES.RESERVE_EVENT]: emptyForm };
    const state = { ...initialState, form, router: { location: { pathname, search: "", hash: "" } } };
    createStatePersistor(store(state)).write();
    expect(Object.keys(loadStoredState().form)).toEqual(names);
    // Nor does it come back with the next start.
    storeTree(undefined, { "router/location": { pathname: "/" } });
    expect(Object.keys(loadStoredState().form)).toEqual(names);
  });

  test("holds nothing that was typed into secret fields", () => {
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
    createStatePersistor(store(state)).write();
    expect(JSON.stringify(localStorage)).not.toMatch(/Tide-7gull|4711/);
    const { form: forms, router } = loadStoredState();
    expect(forms[FORM_NAMES.LOGIN]?.values).toEqual({ email: "a@example.com" });
    expect(forms[FORM_NAMES.LOGIN]?.submitting).toBeFalsy();
    expect(forms[FORM_NAMES.FEEDBACK]?.values).toEqual({ code: "QMR" });
    expect(router.location?.state).toEqual({ step: 2 });
  });

  test("is written again after a purge, slices without a change too", () => {
    const { write } = createStatePersistor(store());
    write();
    purgeStoredState();
    expect(localStorage).toHaveLength(0);
    write();
    expect(storedEntry("account/user")).toEqual(initialState.account.user);
  });

  test("is gone as soon as the guest signs out, and comes back with the end of it", () => {
    const driven = store();
    const { write } = createStatePersistor(driven);
    write();
    driven.dispatch({
      type: "next",
      next: { ...initialState, app: { ...initialState.app, waiting: ["logout"] } },
    });
    write();
    expect(localStorage).toHaveLength(0);
    driven.dispatch({ type: "next", next: initialState });
    write();
    expect(storedEntry("account/user")).toEqual(initialState.account.user);
  });

  test("ends with a sign-out in another tab, and so does what this one's page was given", () => {
    const reload = vi.fn();
    vi.stubGlobal("location", { pathname: "/inbox/M2", reload });
    history.replaceState({ idx: 2, usr: "a letter" }, "");
    const { account } = initialState;
    createStatePersistor(
      store({ ...initialState, account: { ...account, user: { ...account.user, token: "t", principal: "7" } } }),
    );
    dispatchEvent(new StorageEvent("storage", { key: "root/account/user", newValue: null }));
    expect(reload).toHaveBeenCalled();
    expect(history.state).toEqual({ idx: 2 });
    vi.unstubAllGlobals();
  });

  test("isn't written back by a tab that hasn't heard yet of the sign-out in another, but is after its own purge", () => {
    const reload = vi.fn();
    vi.stubGlobal("location", { pathname: "/", reload });
    const user = { ...initialState.account.user, token: "t", details: { userName: "a@example.com" } } as never;
    const { write, purge } = createStatePersistor(
      store({ ...initialState, account: { ...initialState.account, user } }),
    );
    write();
    purge();
    write();
    expect(storedEntry("account/user")).toEqual(user);
    purgeStoredState();
    write();
    expect(localStorage).toHaveLength(0);
    expect(reload).toHaveBeenCalled();
    vi.unstubAllGlobals();
  });

  test.each([
    ["what was written in that very moment goes, too", "t", "t", [], [1, undefined]],
    ["a new sign-in in this tab stays", "new", "new", [], [0, "new"]],
    ["a new sign-in while this one slept counts here, too", "t", "new", [], [1, "new"]],
    ["a new sign-in while this one still signs out isn't taken away", "t", "new", ["logout"], [1, "new"]],
  ])("late news of a sign-out in another tab: %s", (_, own, stored, waiting, expected) => {
    const reload = vi.fn();
    vi.stubGlobal("location", { pathname: "/", reload });
    const userOf = (token: string) => ({ ...initialState.account.user, token, details: { userName: "a@example.com" } });
    const { account, app } = initialState;
    storeTree(7, { "account/user": userOf(stored) });
    // The tabs of the other tests don't hear of it.
    const listen = vi.spyOn(globalThis, "addEventListener").mockReturnValue();
    const { write } = createStatePersistor(
      store({ ...initialState, account: { ...account, user: userOf(own) }, app: { ...app, waiting } } as never),
    );
    const hear = listen.mock.calls.find(([type]) => type === "storage")?.[1] as (news: Partial<StorageEvent>) => void;
    hear({ key: "root/account/user", oldValue: JSON.stringify(userOf("t")), newValue: null });
    write();
    expect([reload.mock.calls.length, storedEntry("account/user")?.token]).toEqual(expected);
    vi.restoreAllMocks();
    vi.unstubAllGlobals();
  });

  test("of the next guest outlives a sign-out that ends later in this tab", () => {
    const reload = vi.fn();
    vi.stubGlobal("location", { pathname: "/", reload });
    const withUser = (token: string, userName: string) => {
      const { account } = initialState;
      return { ...initialState, account: { ...account, user: { ...account.user, token, details: { userName } } } };
    };
    const driven = store(withUser("t", "a@example.com"));
    const { write, purge } = createStatePersistor(driven);
    write();
    driven.dispatch({ type: "next", next: initialState });
    const { user } = withUser("new", "b@example.com").account;
    storeTree(7, { "account/user": user });
    purge();
    write();
    expect(storedEntry("account/user")).toEqual(user);
    expect(reload).toHaveBeenCalledOnce();
    vi.unstubAllGlobals();
  });

  test("is written when the phone is idle, a slice at a time", () => {
    const driven = store();
    createStatePersistor(driven).write();
    const write = vi.spyOn(Storage.prototype, "setItem");
    driven.dispatch({ type: "next", next: { ...initialState, ship: { ...initialState.ship, code: "KTN" } } });
    expect(write).not.toHaveBeenCalled();
    vi.advanceTimersByTime(1000);
    expect(write.mock.calls).toEqual([["root/ship/code", '"KTN"']]);
    vi.restoreAllMocks();
  });

  test("survives a full storage: it takes what still fits, and is asked again when the app is put away", () => {
    const setItem = Storage.prototype.setItem;
    const write = vi.spyOn(Storage.prototype, "setItem").mockImplementation(function (this: Storage, key, text) {
      if (key === "root/account/schedule") throw new DOMException("full", "QuotaExceededError");
      setItem.call(this, key, text);
    });
    const offered = () => write.mock.calls.filter(([key]) => key === "root/account/schedule").length;
    const driven = store();
    createStatePersistor(driven).write();
    expect(storedEntry("account/schedule")).toBeNull();
    expect(storedEntry("account/user")).toEqual(initialState.account.user);
    driven.dispatch({ type: "next", next: { ...initialState, ship: { ...initialState.ship, code: "KTN" } } });
    vi.advanceTimersByTime(1000);
    expect([storedEntry("ship/code"), offered()]).toEqual(["KTN", 1]);
    dispatchEvent(new Event("pagehide"));
    expect(offered()).toBe(2);
    vi.restoreAllMocks();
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
  ["the present version is used as it is", 7, oldTree, "kept"],
  ["a newer app's tree is used as it is", 9, oldTree, "kept"],
  ["an old tree is brought up to date", 3, oldTree, "kept"],
  ["a tree without a version counts as the oldest", undefined, oldTree, "kept"],
  ["a migration that finds no place drops the tree", 3, { "account/user": { token: "kept" } }, undefined],
])("%s", (_, version, entries, token) => {
  storeTree(version, entries);
  const { account, app } = loadStoredState();
  expect(account.user.token).toBe(token);
  expect(app.modals.bvz.buyNow.isOpen).toBe(false);
  expect(app.homepage.config).toEqual({});
});

test("an empty entry gets its first value", () => {
  storeTree(7, { ...oldTree, "app/layout": null, "account/boardingPass": null });
  const { account, app } = loadStoredState();
  expect([account.user.token, app.layout, account.boardingPass]).toEqual([
    "kept",
    initialState.app.layout,
    initialState.account.boardingPass,
  ]);
});

test("an entry that doesn't parse drops the whole tree", () => {
  storeTree(7, oldTree);
  localStorage.setItem("root/app/labels", "{");
  expect(loadStoredState()).toEqual(initialState);
  expect(localStorage).toHaveLength(0);
});
