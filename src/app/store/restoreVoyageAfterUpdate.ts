import type { Store } from "@reduxjs/toolkit";
import { logApp } from "#core/loggers";
import { tokenVerifySuccess } from "#state/actions/account";
import { restoreVoyageState } from "#state/actions/app";
import { shipTimeActions } from "#state/actions/ship";
import type { RootState } from "#state/RootState";
import { selectCruiseItineraryShipDays, selectUserItinerary } from "#state/selectors/itinerary";
import { selectMyItineraryByDate } from "#state/selectors/schedule";

/** Whether this version can read the guest's plans. An older version may have stored them in another format. */
function canReadPlans(state: RootState) {
  try {
    selectMyItineraryByDate(state);
    selectUserItinerary(state);
    selectCruiseItineraryShipDays(state);
    return true;
  } catch (error) {
    logApp("Failed to read the plans from the previous version", error);
    return false;
  }
}

/**
 * Signs the guest in again and restores the voyage, if an update of the app has just reset the state. The app also requests
 * both from the servers, but these can be unreachable for hours, even at the pier.
 *
 * @param lastState the state before the reset
 */
export function restoreVoyageAfterUpdate(store: Store<RootState>, lastState: RootState) {
  // The very first start can also reset the state. `lastVersion` is null then, and nothing is restored.
  const wasUpdated =
    lastState.app.lastVersion !== null && lastState.account.user.token !== store.getState().account.user.token;
  if (!wasUpdated) return;
  store.dispatch(tokenVerifySuccess(lastState.account.user));
  store.dispatch(shipTimeActions.updateShipTime(lastState.ship.time));
  if (canReadPlans(lastState)) {
    store.dispatch(restoreVoyageState(lastState));
    return;
  }
  // Restore the rest, e.g. bookings, boarding passes and tickets.
  const { account, cruise } = store.getState();
  const { itinerary, schedule } = account;
  store.dispatch(restoreVoyageState({ ...lastState, account: { ...lastState.account, itinerary, schedule }, cruise }));
}
