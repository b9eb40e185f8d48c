import { afterEach, expect, test } from "vitest";
import { createEpicTestStore } from "#net/createEpicTestStore";
import { resetStateOnVersionChange } from "#state/actions/app";
import type { RootState } from "#state/RootState";
import { appVersionEpic } from "./appVersionEpic";

afterEach(() => {
  window.Capacitor = undefined;
});

const withLastVersion =
  (lastVersion: string | null) =>
  (state: RootState): RootState => ({
    ...state,
    account: { ...state.account, user: { ...state.account.user, token: "token" } },
    app: { ...state.app, lastVersion },
  });

const update = { type: "UPDATE_VERSION", version: "2.0" };
const start = { type: "APP_START" };

test.each([
  ["the first start on a phone", null, "2.0", { Plugins: {} }, [{ type: "@@RESET_STATE" }, update, start]],
  ["the first start in a browser", null, "2.0", undefined, [update, start]],
  ["the same version", "2.0", "2.0", undefined, []],
  ["an unknown version", "1.0", "build_", undefined, []],
  ["a known version after an unknown one", "build_", "2.0", undefined, [update]],
  [
    "another version",
    "1.0",
    "2.0",
    undefined,
    [{ type: "RESET_STATE_KEEP_AUTH" }, update, { type: "VERIFY_TOKEN_AND_REFETCH_USER_DATA", token: "token" }, start],
  ],
])("checks whether the state is reset on startup: %s", (_, lastVersion, version, bridge, expected) => {
  window.APP_VERSION_NUMBER = version;
  window.Capacitor = bridge as never;
  const { dispatch, emitted } = createEpicTestStore(appVersionEpic, {}, withLastVersion(lastVersion));
  dispatch(resetStateOnVersionChange());
  expect(emitted.map(([, action]) => action)).toEqual(expected);
});
