import type { UnknownAction } from "@reduxjs/toolkit";
import { redactCredentials } from "#core/redactCredentials";
import { appStart, locationChanged } from "../actions/app";
import { uncaughtError } from "../actions/errors";
import { incrementEnableDebug, toggleDebugWidget } from "../actions/screen";
import { initialState } from "../initialState";

const MAX_LOGGED_ACTIONS = 100;
const TAPS_TO_ENABLE_DEBUG = 5;

/** Stores errors and the types of the latest actions, for the debug widget and error reports. */
export function debugReducer(state = initialState.debug, action: UnknownAction): typeof state {
  if (appStart.match(action)) return { ...initialState.debug, isWidgetEnabled: state.isWidgetEnabled };
  if (toggleDebugWidget.match(action)) return { ...state, isWidgetEnabled: !state.isWidgetEnabled };
  if (incrementEnableDebug.match(action)) {
    const count = state.enableActionCount + 1;
    if (count === TAPS_TO_ENABLE_DEBUG) return { ...state, canToggleWidget: true, enableActionCount: 0 };
    return { ...state, enableActionCount: count };
  }
  if (locationChanged.match(action)) return { ...state, enableActionCount: 0 };
  if (uncaughtError.match(action)) {
    return { ...state, errorLog: [...state.errorLog, redactCredentials(action.payload)] };
  }
  return { ...state, actionLog: [...state.actionLog.slice(1 - MAX_LOGGED_ACTIONS), action.type] };
}
