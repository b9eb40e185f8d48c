import { createAction } from "@reduxjs/toolkit";
import { ACTION_TYPES } from "#core/actionTypes";
import { createFlatAction } from "../createFlatAction";
import type { ShipInfo, ShipTime } from "../types/ship";

/** Loads the ship's data, e.g. when the device has just joined the ship's network. */
export const refreshShip = createFlatAction(ACTION_TYPES.REFRESH_SHIP);
export const updateActiveShip = createFlatAction(
  ACTION_TYPES.UPDATE_ACTIVE_SHIP,
  (shipData: { code: string; name?: string | null }) => ({ shipData }),
);
export const startRefreshShipTime = createFlatAction(ACTION_TYPES.START_REFRESH_SHIP_TIME, (force?: boolean) => ({
  force,
}));
export const stopUpdatingShipTime = createFlatAction(ACTION_TYPES.STOP_UPDATING_SHIP_TIME);
/**
 * `updateShipTime` sets the time from a server response. Until the next response, `incrementShipTime` advances the time
 * by the given number of milliseconds.
 */
export const shipTimeActions = {
  updateShipTime: createAction<ShipTime>("time/updateShipTime"),
  incrementShipTime: createAction<number>("time/incrementShipTime"),
};
export const shipInfoActions = {
  updateInfo: createAction<ShipInfo>("info/updateInfo"),
  reset: createAction("info/reset"),
};

export const refreshCruiseItinerary = createFlatAction(ACTION_TYPES.REFRESH_CRUISE_ITINERARY);
/** Loads the pictures and descriptions of a port. Takes the port code. */
export const fetchPorts = createAction<string>("cruise/ports/fetchPorts");
/** Stores which tab of the events pages is open. Takes the tab's index. */
export const toggleItinerary = createFlatAction(ACTION_TYPES.TOGGLE_ITINERARY, (toggleIndex: number) => ({
  toggleIndex,
}));
/** Stores the tabs of the events pages, e.g. `["events", "itinerary"]`. */
export const updateAppItinerary = createAction<string[]>("UPDATE_APP_ITINERARY");
/** Switches the itinerary page between the selected day and all days. */
export const toggleItineraryView = createAction("itinerary/toggleView");
export const setSelectedDate = createFlatAction(ACTION_TYPES.SET_SELECTED_DATE, (date?: string) => ({ date }));
