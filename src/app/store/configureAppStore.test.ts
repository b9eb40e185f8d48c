import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { uncaughtError } from "#state/actions/errors";
import { configureAppStore } from "./configureAppStore";

// The store saves its state after a second. With real timers, the test environment could be gone by then.
beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test("removes the guest's tokens from logged errors", () => {
  const user = { token: "abc-def", details: {}, party: [], partyPrecruise: [], roles: [] };
  const { store } = configureAppStore({ account: { user } } as never);
  store.dispatch(uncaughtError({ message: "Refused: abc-def" }));
  expect(store.getState().debug.errorLog).toEqual([{ message: "Refused: :token" }]);
});
