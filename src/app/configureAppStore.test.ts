import { expect, test } from "vitest";
import { uncaughtError } from "#state/actions/errors";
import { configureAppStore } from "./configureAppStore";

test("an error is logged without the tokens that it repeats", () => {
  const user = { token: "abc-def", details: {}, party: [], partyPrecruise: [], roles: [] };
  const { store } = configureAppStore({ account: { user } } as never);
  store.dispatch(uncaughtError({ message: "Refused: abc-def" }));
  expect(store.getState().debug.errorLog).toEqual([{ message: "Refused: :token" }]);
});
