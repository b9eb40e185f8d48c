import type { Store } from "@reduxjs/toolkit";
import { logApp } from "#core/loggers";
import { tokenVerifySuccess } from "#state/actions/account";
import { restoreVoyageState } from "#state/actions/app";
import { shipTimeActions } from "#state/actions/ship";
import type { RootState } from "#state/RootState";
import { selectCruiseItineraryShipDays, selectUserItinerary } from "#state/selectors/itinerary";
import { selectMyItineraryByDate } from "#state/selectors/schedule";

/**
 * Whether this version of the app can read the guest's plans. An older version may have stored them in another format.
 */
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
 * If an app update has just reset the state, signs the guest in again and restores the voyage. The app also requests
 * this data from the servers, but they can be unreachable for hours, even at the pier.
 *
 * @param lastState the state before the reset
 */
export function restoreVoyageAfterUpdate(store: Store<RootState>, lastState: RootState) {
  // The first start after installation can also reset the state. In that case, `lastVersion` is null and there is
  // nothing to restore.
  const wasUpdated =
    lastState.app.lastVersion !== null && lastState.account.user.token !== store.getState().account.user.token;
  if (!wasUpdated) return;
  store.dispatch(tokenVerifySuccess(lastState.account.user));
  store.dispatch(shipTimeActions.updateShipTime(lastState.ship.time));
  if (canReadPlans(lastState)) {
    store.dispatch(restoreVoyageState(lastState));
    return;
  }
  // Restore everything except the unreadable plans, e.g. bookings, boarding passes and tickets.
  const { account, cruise } = store.getState();
  const { itinerary, schedule } = account;
  store.dispatch(restoreVoyageState({ ...lastState, account: { ...lastState.account, itinerary, schedule }, cruise }));
}
