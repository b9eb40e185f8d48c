import { afterEach, expect, test, vi } from "vitest";
import { createEpicTestStore } from "#net/createEpicTestStore";
import { appResume } from "#state/actions/app";
import { epics } from "./surveyService";

afterEach(() => vi.unstubAllGlobals());

const ALREADY_STARTED_ERROR = { code: 1003, message: "started before" };
const ACCOUNT_ERROR = { code: 1001, message: "no such account" };

test.each([
  ["starts", true, (succeed: (answer: unknown) => void) => succeed("ok"), ["medallia/initializeMedalliaSuccess"]],
  [
    "is already running",
    true,
    (_: unknown, fail: (e: unknown) => void) => fail(ALREADY_STARTED_ERROR),
    ["medallia/initializeMedalliaSuccess"],
  ],
  [
    "fails to start",
    true,
    (_: unknown, fail: (e: unknown) => void) => fail(ACCOUNT_ERROR),
    ["error/epicError", "medallia/initializeMedalliaFailure"],
  ],
  ["is disabled", false, () => expect.unreachable(), []],
])("handles a survey service that %s", async (_, isOn, answer, types) => {
  vi.stubGlobal("Capacitor", { Plugins: {} });
  vi.stubGlobal("medalliaDigital", {
    init: (_token: string, succeed: (answer: unknown) => void, fail: (error: unknown) => void) => answer(succeed, fail),
  });
  const { dispatch, emitted, setState } = createEpicTestStore(epics, {});
  setState((state) => ({ ...state, app: { ...state.app, featureFlags: { MEDALLIA_SHOREX_SURVEY: isOn } } }));
  dispatch(appResume());
  await new Promise((resolve) => setTimeout(resolve));
  expect(emitted.map(([, { type }]) => type)).toEqual(types);
});
