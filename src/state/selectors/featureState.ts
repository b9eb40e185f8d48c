import { FEATURE_STATES } from "#core/states";
import type { RootState } from "../RootState";
import { featureStateOf, isOnCruise, isSailing } from "../rules/sailing";
import {
  selectHasConnectedToShip,
  selectInvalidAuthTokenDetected,
  selectIsAuthenticated,
  selectPrincipal,
  selectUserEmbarkation,
} from "./account";
import { selectNetworkState } from "./app";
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
  featureStateOf({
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
    selectIsSailing(state) &&
    selectHasConnectedToShip(state));
