import { isAnyOf } from "@reduxjs/toolkit";
import { filter, map } from "rxjs";
import type { FeatureFlagEntry } from "#core/featureFlags/featureFlagTypes";
import { FLEET_CODE } from "#core/settings";
import type { AppEpic } from "#net/EpicDependencies";
import { clearToken, loginSuccess, logoutSuccess } from "#state/actions/account";
import { appStart, resetState } from "#state/actions/app";
import { crewLoginSuccess } from "#state/actions/crew";
import { loadFeatureFlagsSuccess } from "#state/actions/featureFlags";
import { updateActiveShip } from "#state/actions/ship";
import type { RootState } from "#state/RootState";
import { selectRoles } from "#state/selectors/account";
import { selectRawFeatureFlags } from "#state/selectors/app";
import { selectShipCode } from "#state/selectors/ship";

/** Creates the action that stores the feature flags. Their values depend on the ship and the guest's roles. */
export const createFeatureFlagsAction = (flags: readonly FeatureFlagEntry[], state: RootState) =>
  loadFeatureFlagsSuccess(flags, FLEET_CODE, selectShipCode(state), selectRoles(state));

/**
 * Evaluates the feature flags again as soon as the guest or the ship changes. Doesn't wait for the server's list,
 * because no page renders without flags.
 */
export const reevaluateFeatureFlagsEpic: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(isAnyOf(appStart, resetState, crewLoginSuccess, loginSuccess, logoutSuccess, clearToken, updateActiveShip)),
    map(() => createFeatureFlagsAction(selectRawFeatureFlags(state$.value), state$.value)),
  );
