import { ofType } from "redux-observable";
import { interval, map, switchMap } from "rxjs";
import type { FeatureFlagEntry } from "#core/featureFlagTypes";
import { FLEET_CODE } from "#core/settings";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { WAITING_FOR } from "#core/waitingFor";
import { loginSuccess, logoutSuccess } from "#state/actions/account";
import { appResume, appStart } from "#state/actions/app";
import { crewLoginSuccess } from "#state/actions/crew";
import {
  loadFeatureFlagsPathFailure,
  loadFeatureFlagsPathSuccess,
  loadFeatureFlagsSuccess,
  refreshFeatureFlags,
} from "#state/actions/featureFlags";
import { updateActiveShip } from "#state/actions/ship";
import type { RootState } from "#state/RootState";
import { selectRoles } from "#state/selectors/account";
import { selectFlagFilePath, selectRawFeatureFlags } from "#state/selectors/app";
import { selectShipCode } from "#state/selectors/ship";
import { anchorSearch } from "./anchorSearch";
import { createContentEpic } from "./createContentEpic";
import type { AppEpic } from "./EpicDependencies";

/** What is on depends on who the guest is and on which ship. */
const evaluateFor = (flags: readonly FeatureFlagEntry[], state: RootState) =>
  loadFeatureFlagsSuccess(flags, FLEET_CODE, selectShipCode(state), selectRoles(state));

/** The list is evaluated anew at once; the server's own comes later. */
const reevaluateFeatureFlagsEpic: AppEpic = (action$, state$) =>
  action$.pipe(
    ofType(appStart.type, crewLoginSuccess.type, loginSuccess.type, logoutSuccess.type, updateActiveShip.type),
    map(() => evaluateFor(selectRawFeatureFlags(state$.value), state$.value)),
  );

const featureFlagRefreshTimerEpic: AppEpic = (action$) =>
  action$.pipe(
    ofType(appResume.type, appStart.type),
    switchMap(() => interval(TIME_CONSTANTS.ONE_HOUR_MS)),
    map(() => refreshFeatureFlags()),
  );

/** First the content service says where the list lies … */
const getFeatureFlagsPathCMS = createContentEpic({
  name: "getFeatureFlagsPathCMS",
  triggeringActions: [appStart, appResume, loginSuccess, logoutSuccess, refreshFeatureFlags, updateActiveShip],
  contentPath: anchorSearch({ type: "featureFlags", query: "data.active:true" }),
  options: { throttle: { throttleUrlTime: TIME_CONSTANTS.FIVE_SECONDS_MS } },
  waitingIdentifier: WAITING_FOR.GET_CMS_FEATURE_FLAGS_PATH,
  successActionCreator: loadFeatureFlagsPathSuccess,
  failureActionCreator: loadFeatureFlagsPathFailure,
});

/** … then it is fetched, from where it lay before if that failed. */
const getFeatureFlagsEpic = createContentEpic({
  name: "getFeatureFlagsEpic",
  triggeringActions: [loadFeatureFlagsPathSuccess, loadFeatureFlagsPathFailure],
  contentPath: (_action, state) => selectFlagFilePath(state),
  options: {
    throttle: { throttleUrlTime: false },
    delayWhen: (_action, state) => !!selectFlagFilePath(state),
  },
  waitingIdentifier: WAITING_FOR.LOAD_FEATURE_FLAGS,
  successActionCreator: (flags: FeatureFlagEntry[], state) => (flags.length ? evaluateFor(flags, state) : []),
});

export const epics = [
  reevaluateFeatureFlagsEpic,
  featureFlagRefreshTimerEpic,
  getFeatureFlagsPathCMS,
  getFeatureFlagsEpic,
];
