import { of } from "rxjs";
import { expect, test } from "vitest";
import { createEpicTestStore } from "#net/createEpicTestStore";
import { loadFeatureFlagsPathSuccess, loadFeatureFlagsSuccess } from "#state/actions/featureFlags";
import { epics } from "./featureFlagEpics";

test.each([
  ["an empty list", 0, []],
  ["a list with a flag", 1, [{ name: "CHAT", on: true }]],
])("updates the feature flags unless the response is empty: %s, %i updates", (_name, times, flags) => {
  const { dispatch, emitted, setState } = createEpicTestStore(epics, { getContentJson: () => of(flags) });
  setState((state) => ({ ...state, app: { ...state.app, flagFilePath: "/flags.json" } }));
  dispatch(loadFeatureFlagsPathSuccess({ results: [] } as never));
  expect(emitted.filter(([, { type }]) => type === loadFeatureFlagsSuccess.type)).toHaveLength(times);
});
