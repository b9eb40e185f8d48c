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
import { selectShipLocalMillis } from "./ship";

export const selectIsSailing = createSelector(
  [selectNetworkState, selectShipLocalMillis, selectUserEmbarkation],
  isSailing,
);

/**
 * The guest's feature state, e.g. `PRE_BOARDING`. It depends on the network, the voyage and whether the guest is signed
 * in.
 */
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
/**
 * Whether the guest is on a voyage, with or without a connection. A guest who has been on board stays on the voyage
 * until it ends.
 */
export function selectIsOnVoyage(state: RootState) {
  if (selectIsOnCruise(state)) return true;
  const isOffline = selectUserFeatureState(state) === FEATURE_STATES.NO_NETWORK_AUTH;
  if (!isOffline || !selectHasConnectedToShip(state)) return false;
  // The dates of the voyage come with the guest's party. Without them, assume that the guest is still on board.
  const areDatesKnown = !!selectUserEmbarkation(state)?.disembarkDate;
  return selectIsSailing(state) || !areDatesKnown;
}

/** Whether the guest has the second version of the home page, with its own header, footer and side menu. */
export const selectHasHomePageV2 = (state: RootState) => {
  const { HOME_PAGE_V2, PRE_NO_CRUISE_V2 } = selectFeatureFlags(state);
  // Don't check the feature state here: without a connection, it is the same before and during a voyage.
  return !!(selectIsOnVoyage(state) ? HOME_PAGE_V2 : PRE_NO_CRUISE_V2);
};
