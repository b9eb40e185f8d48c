import { FEATURE_STATES } from "#core/states";
import type { RootState } from "../RootState";
import { getFeatureState, isOnCruise, isSailing } from "../rules/sailing";
import {
  selectHasConnectedToShip,
  selectInvalidAuthTokenDetected,
  selectIsAuthenticated,
  selectPrincipal,
  selectUserEmbarkation,
} from "./account";
import { selectFeatureFlags, selectNetworkState } from "./app";
import { createSelector } from "./createSelector";
import { selectShipDate, selectShipLocalMillis } from "./ship";

export const selectIsSailing = createSelector(
  [selectNetworkState, selectShipLocalMillis, selectUserEmbarkation],
  isSailing,
);

export const selectIsDisembarkationDay = createSelector(
  [selectIsSailing, selectUserEmbarkation, selectShipDate],
  (isSailing, dates, today) => isSailing && !!today && dates?.disembarkDate?.toISODate() === today,
);

/** Where the guest stands: what screens, guards and epics switch on. */
export const selectUserFeatureState = (state: RootState) =>
  getFeatureState({
    network: selectNetworkState(state),
    hasToken: selectIsAuthenticated(state),
    hasPrincipal: !!selectPrincipal(state),
    isSailing: selectIsSailing(state),
    hasConnectedToShip: selectHasConnectedToShip(state),
    invalidAuthTokenDetected: selectInvalidAuthTokenDetected(state),
  });
export const selectIsOnCruise = (state: RootState) => isOnCruise(selectUserFeatureState(state));
/** Who has been on board stays there until the voyage ends, with and without a connection. */
export const selectIsOnVoyage = (state: RootState) =>
  selectIsOnCruise(state) ||
  (selectUserFeatureState(state) === FEATURE_STATES.NO_NETWORK_AUTH &&
    // Without the party nobody knows the dates: who has been on board is taken to be there still.
    (selectIsSailing(state) || !selectUserEmbarkation(state)?.disembarkDate) &&
    selectHasConnectedToShip(state));
/** Whether the second home page, with its header, footer and side menu, is the guest's. */
export const selectHasHomePageV2 = (state: RootState) => {
  const { HOME_PAGE_V2, PRE_NO_CRUISE_V2 } = selectFeatureFlags(state);
  // Not by the feature state: without a connection it is the same before a voyage and on it.
  return !!(selectIsOnVoyage(state) ? HOME_PAGE_V2 : PRE_NO_CRUISE_V2);
};
