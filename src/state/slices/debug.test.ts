import type { UnknownAction } from "@reduxjs/toolkit";
import { expect, test } from "vitest";
import { appStart, locationChanged } from "../actions/app";
import { uncaughtError } from "../actions/errors";
import { incrementEnableDebug, toggleDebugWidget } from "../actions/screen";
import { initialState } from "../initialState";
import { debugReducer } from "./debug";

const reduceActions = (...actions: UnknownAction[]) => actions.reduce(debugReducer, initialState.debug);
const createTaps = (count: number) => Array.from({ length: count }, () => incrementEnableDebug());
const navigation = locationChanged({ pathname: "/", search: "", hash: "" });

test("five taps in a row make the debug widget available until the app restarts", () => {
  expect(reduceActions(appStart(), ...createTaps(4), navigation, ...createTaps(4)).canToggleWidget).toBe(false);
  expect(reduceActions(appStart(), ...createTaps(5)).canToggleWidget).toBe(true);
  const restarted = reduceActions(appStart(), ...createTaps(5), toggleDebugWidget(), appStart());
  expect(restarted).toMatchObject({ canToggleWidget: false, isWidgetEnabled: true });
});

test("the debug log keeps the last 100 actions and removes secrets from errors", () => {
  const actions = Array.from({ length: 120 }, (_, index) => ({ type: `a${index}` }));
  const { actionLog, errorLog } = reduceActions(...actions, uncaughtError({ password: "x", message: "y" }));
  expect([actionLog.length, actionLog[0], actionLog.at(-1)]).toEqual([100, "a20", "a119"]);
  expect(errorLog).toEqual([{ message: "y" }]);
});
