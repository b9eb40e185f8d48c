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

/** What is on depends on who the guest is and on which ship. */
export const toFeatureFlagsSuccess = (flags: readonly FeatureFlagEntry[], state: RootState) =>
  loadFeatureFlagsSuccess(flags, FLEET_CODE, selectShipCode(state), selectRoles(state));

/** The list is evaluated anew at once; the server's own comes later. Without flags no page is drawn. */
export const reevaluateFeatureFlagsEpic: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(isAnyOf(appStart, resetState, crewLoginSuccess, loginSuccess, logoutSuccess, clearToken, updateActiveShip)),
    map(() => toFeatureFlagsSuccess(selectRawFeatureFlags(state$.value), state$.value)),
  );
