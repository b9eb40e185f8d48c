import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { uncaughtError } from "#state/actions/errors";
import { configureAppStore } from "./configureAppStore";

// What the store plans to write a second later must not find the page gone.
beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test("an error is logged without the tokens that it repeats", () => {
  const user = { token: "abc-def", details: {}, party: [], partyPrecruise: [], roles: [] };
  const { store } = configureAppStore({ account: { user } } as never);
  store.dispatch(uncaughtError({ message: "Refused: abc-def" }));
  expect(store.getState().debug.errorLog).toEqual([{ message: "Refused: :token" }]);
});
