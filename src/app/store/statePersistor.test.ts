import { configureStore, type UnknownAction } from "@reduxjs/toolkit";
import { afterEach, beforeEach, describe, expect, test, vi } from "vitest";
import { initialState } from "#state/initialState";
import type { RootState } from "#state/RootState";
import { purgeStoredState, STORED_USER_KEY } from "./purgeStoredState";
import { createStatePersistor } from "./statePersistor";

const createStore = (state: RootState = initialState) =>
  configureStore({
    reducer: (current: RootState = state, { next }: UnknownAction) => (next as RootState | undefined) ?? current,
    devTools: false,
  });

const createUser = (token: string, userName = "a@example.com") =>
  ({ ...initialState.account.user, token, details: { userName } }) as RootState["account"]["user"];

const withUser = (user: RootState["account"]["user"], waiting: string[] = []): RootState => ({
  ...initialState,
  account: { ...initialState.account, user },
  app: { ...initialState.app, waiting },
});

const changedState: RootState = { ...initialState, ship: { ...initialState.ship, code: "KTN" } };

const readEntry = (path: string) => JSON.parse(localStorage.getItem(`root/${path}`) ?? "null");

function storeUserInOtherTab(user: RootState["account"]["user"]) {
  localStorage.setItem(STORED_USER_KEY, JSON.stringify(user));
  localStorage.setItem("root/_persist", JSON.stringify({ version: 7 }));
}

const reload = vi.fn();

beforeEach(() => {
  localStorage.clear();
  // With real timers, a scheduled write could run after the test, when `localStorage` is gone.
  vi.useFakeTimers();
  vi.stubGlobal("location", { pathname: "/", reload });
  vi.spyOn(globalThis, "addEventListener");
});

afterEach(() => {
  for (const [type, listener] of vi.mocked(addEventListener).mock.calls) removeEventListener(type, listener);
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
  reload.mockClear();
});

describe("createStatePersistor", () => {
  test("stores the changed slices once the device is idle", () => {
    const store = createStore();
    createStatePersistor(store).write();
    const setItem = vi.spyOn(Storage.prototype, "setItem");
    store.dispatch({ type: "next", next: changedState });
    expect(setItem).not.toHaveBeenCalled();
    vi.advanceTimersByTime(1000);
    expect(setItem.mock.calls).toEqual([["root/ship/code", '"KTN"']]);
  });

  test("stores the whole state again after a purge", () => {
    const { write } = createStatePersistor(createStore());
    write();
    purgeStoredState();
    expect(localStorage).toHaveLength(0);
    write();
    expect(readEntry("account/user")).toEqual(initialState.account.user);
  });

  test("retries failed writes when the page is hidden", () => {
    const { setItem } = Storage.prototype;
    const write = vi.spyOn(Storage.prototype, "setItem").mockImplementation(function (this: Storage, key, value) {
      if (key === "root/account/schedule") throw new DOMException("full", "QuotaExceededError");
      setItem.call(this, key, value);
    });
    const countAttempts = () => write.mock.calls.filter(([key]) => key === "root/account/schedule").length;
    const store = createStore();
    createStatePersistor(store).write();
    expect(readEntry("account/schedule")).toBeNull();
    expect(readEntry("account/user")).toEqual(initialState.account.user);
    store.dispatch({ type: "next", next: changedState });
    vi.advanceTimersByTime(1000);
    expect([readEntry("ship/code"), countAttempts()]).toEqual(["KTN", 1]);
    dispatchEvent(new Event("pagehide"));
    expect(countAttempts()).toBe(2);
  });

  test("stores nothing while the guest is signing out", () => {
    const store = createStore();
    const { write } = createStatePersistor(store);
    write();
    store.dispatch({ type: "next", next: withUser(initialState.account.user, ["logout"]) });
    write();
    expect(localStorage).toHaveLength(0);
    store.dispatch({ type: "next", next: initialState });
    write();
    expect(readEntry("account/user")).toEqual(initialState.account.user);
  });

  test("reloads the page when another tab signs the guest out", () => {
    history.replaceState({ idx: 2, usr: "a letter" }, "");
    createStatePersistor(createStore(withUser(createUser("t"))));
    dispatchEvent(new StorageEvent("storage", { key: STORED_USER_KEY, newValue: null }));
    expect(reload).toHaveBeenCalled();
    expect(history.state).toEqual({ idx: 2, guest: 1 });
  });

  test("detects another tab's sign-out even before the `storage` event arrives", () => {
    const user = createUser("t");
    const { write, purge } = createStatePersistor(createStore(withUser(user)));
    write();
    // After its own purge, this tab may store the guest again.
    purge();
    write();
    expect(readEntry("account/user")).toEqual(user);
    purgeStoredState();
    write();
    expect(localStorage).toHaveLength(0);
    expect(reload).toHaveBeenCalled();
  });

  test.each([
    ["purges the old guest's state", "t", "t", [], [1, undefined]],
    ["doesn't affect a guest who has since signed in from this tab", "new", "new", [], [0, "new"]],
    ["loads the other tab's new guest", "t", "new", [], [1, "new"]],
    ["loads the other tab's new guest, even during a sign-out", "t", "new", ["logout"], [1, "new"]],
  ])("a late `storage` event about another tab's sign-out %s", (_, ownToken, storedToken, waiting, expected) => {
    storeUserInOtherTab(createUser(storedToken));
    const { write } = createStatePersistor(createStore(withUser(createUser(ownToken), waiting)));
    const oldValue = JSON.stringify(createUser("t"));
    dispatchEvent(new StorageEvent("storage", { key: STORED_USER_KEY, oldValue, newValue: null }));
    write();
    expect([reload.mock.calls.length, readEntry("account/user")?.token]).toEqual(expected);
  });

  test("a sign-out doesn't erase the state of a guest who has just signed in from another tab", () => {
    const store = createStore(withUser(createUser("t")));
    const { write, purge } = createStatePersistor(store);
    write();
    store.dispatch({ type: "next", next: initialState });
    const nextUser = createUser("new", "b@example.com");
    storeUserInOtherTab(nextUser);
    purge();
    write();
    expect(readEntry("account/user")).toEqual(nextUser);
    expect(reload).toHaveBeenCalledOnce();
  });
});
