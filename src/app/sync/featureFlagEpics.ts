import { ofType } from "redux-observable";
import { interval, map, switchMap } from "rxjs";
import type { FeatureFlagEntry } from "#core/featureFlags/featureFlagTypes";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { WAITING_FOR } from "#core/waitingFor";
import { anchorSearch } from "#net/anchorSearch";
import { createContentEpic } from "#net/createContentEpic";
import type { AppEpic } from "#net/EpicDependencies";
import { loginSuccess, logoutSuccess } from "#state/actions/account";
import { appResume, appStart } from "#state/actions/app";
import {
  loadFeatureFlagsPathFailure,
  loadFeatureFlagsPathSuccess,
  refreshFeatureFlags,
} from "#state/actions/featureFlags";
import { updateActiveShip } from "#state/actions/ship";
import { selectFlagFilePath } from "#state/selectors/app";
import { createFeatureFlagsAction } from "./reevaluateFeatureFlagsEpic";

const featureFlagRefreshTimerEpic: AppEpic = (action$) =>
  action$.pipe(
    ofType(appResume.type, appStart.type),
    switchMap(() => interval(TIME_CONSTANTS.ONE_HOUR_MS)),
    map(() => refreshFeatureFlags()),
  );

/** Loads the path of the file that contains the feature flags. */
const getFeatureFlagsPathCMS = createContentEpic({
  name: "getFeatureFlagsPathCMS",
  triggeringActions: [appStart, appResume, loginSuccess, logoutSuccess, refreshFeatureFlags, updateActiveShip],
  contentPath: anchorSearch({ type: "featureFlags", query: "data.active:true" }),
  options: { throttle: { throttleUrlTime: TIME_CONSTANTS.FIVE_SECONDS_MS } },
  waitingIdentifier: WAITING_FOR.GET_CMS_FEATURE_FLAGS_PATH,
  successActionCreator: loadFeatureFlagsPathSuccess,
  failureActionCreator: loadFeatureFlagsPathFailure,
});

/** Loads the file with the feature flags. If its path couldn't be loaded, the last known path is used. */
const getFeatureFlagsEpic = createContentEpic({
  name: "getFeatureFlagsEpic",
  triggeringActions: [loadFeatureFlagsPathSuccess, loadFeatureFlagsPathFailure],
  contentPath: (_action, state) => selectFlagFilePath(state),
  options: {
    throttle: { time: TIME_CONSTANTS.FIVE_SECONDS_MS },
    delayWhen: (_action, state) => !!selectFlagFilePath(state),
  },
  waitingIdentifier: WAITING_FOR.LOAD_FEATURE_FLAGS,
  successActionCreator: (flags: FeatureFlagEntry[], state) =>
    flags.length ? createFeatureFlagsAction(flags, state) : [],
});

export const epics = [featureFlagRefreshTimerEpic, getFeatureFlagsPathCMS, getFeatureFlagsEpic];
