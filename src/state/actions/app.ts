import { createAction } from "@reduxjs/toolkit";
import { ACTION_TYPES } from "#core/actionTypes";
import type { FeatureState } from "#core/states";
import { createFlatAction } from "../createFlatAction";
import type { RootState, RouterLocation } from "../RootState";

export const appStart = createAction(ACTION_TYPES.APP_START);
export const appResume = createFlatAction(ACTION_TYPES.APP_RESUME);
export const appPause = createFlatAction(ACTION_TYPES.APP_PAUSE);

export const resetState = createFlatAction(ACTION_TYPES.RESET_STATE);
export const resetStateKeepAuth = createFlatAction(ACTION_TYPES.RESET_STATE_KEEP_AUTH);
/**
 * Dispatched once at every start, before the first render. If the app has been updated, `appVersionEpic` then resets
 * the state.
 */
export const resetStateOnVersionChange = createFlatAction(ACTION_TYPES.RESET_STATE_ON_VERSION_CHANGE);
/** Dispatched when the guest's ship or voyage has changed. */
export const voyageChangeReset = createAction("voyageChangeReset");
/**
 * Restores the voyage's data after an app update has reset the state. The app shows this data until the servers
 * respond.
 */
export const restoreVoyageState = createAction<RootState>("recallVoyage");
export const updateVersion = createFlatAction(ACTION_TYPES.UPDATE_VERSION, (version: string) => ({ version }));

export const updateFeatureState = createFlatAction(ACTION_TYPES.UPDATE_FEATURE_STATE, (state: FeatureState) => ({
  state,
}));
export const precruiseToOnShipNoMatch = createFlatAction(ACTION_TYPES.PRECRUISE_TO_ON_SHIP_NO_MATCH);
export const locationChanged = createFlatAction(ACTION_TYPES.LOCATION_CHANGED, (location: RouterLocation) => ({
  location,
}));
export const updateAccountPath = createFlatAction(ACTION_TYPES.UPDATE_ACCOUNT_PATH, (path: number) => ({ path }));
