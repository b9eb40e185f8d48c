import type { Action } from "@reduxjs/toolkit";
import { exhaustMap, filter, ignoreElements, mergeAll, tap } from "rxjs";
import { logEpic } from "#core/loggers";
import { redactCredentials } from "#core/redactCredentials";
import { isNativePlatform } from "#native/bridge";
import { getSurveySdk, startSurveySdk } from "#native/getSurveySdk";
import type { AppEpic } from "#net/EpicDependencies";
import { appResume } from "#state/actions/app";
import { epicError } from "#state/actions/errors";
import { loadFeatureFlagsSuccess } from "#state/actions/featureFlags";
import { medalliaActions } from "#state/actions/surveys";
import { selectFeatureFlags } from "#state/selectors/app";

const { initializeMedallia, initializeMedalliaSuccess, initializeMedalliaFailure, setLogLevel } = medalliaActions;

/** Error code that the survey service returns if it is already running. */
const ALREADY_STARTED_ERROR_CODE = "1003";

const getErrorMessage = (error: unknown) => (error instanceof Error ? error.message : JSON.stringify(error)) ?? "";

async function startSurveyService(
  sdk: NonNullable<ReturnType<typeof getSurveySdk>>,
  action: Action,
): Promise<Action[]> {
  try {
    const result = await startSurveySdk(sdk);
    logEpic("Medallia Initialized", result);
    return [initializeMedalliaSuccess(result)];
  } catch (error) {
    if (getErrorMessage(error).includes(ALREADY_STARTED_ERROR_CODE)) {
      logEpic("Medallia already initialized. Returning success.");
      return [initializeMedalliaSuccess(error)];
    }
    const redactedDetails = redactCredentials({ action, error, description: "Failed to initialize Medallia" });
    return [epicError("initializeMedalliaEpic", redactedDetails), initializeMedalliaFailure(redactedDetails.error)];
  }
}

const initializeMedalliaEpic: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(
      (action) => loadFeatureFlagsSuccess.match(action) || appResume.match(action) || initializeMedallia.match(action),
    ),
    exhaustMap(async (action) => {
      const isOn = !!selectFeatureFlags(state$.value).MEDALLIA_SHOREX_SURVEY;
      const sdk = getSurveySdk();
      logEpic("Medallia", { isOn, isNative: isNativePlatform(), hasSdk: !!sdk, ...state$.value.cruise.medallia });
      return isOn && isNativePlatform() && sdk ? startSurveyService(sdk, action) : [];
    }),
    mergeAll(),
  );

const setMedalliaLogLevelEpic: AppEpic = (action$) =>
  action$.pipe(
    filter(setLogLevel.match),
    tap(({ payload }) => {
      const sdk = getSurveySdk();
      if (!sdk || !isNativePlatform()) return;
      logEpic("set Medallia debugging log level", payload);
      sdk.setLogLevel(payload ?? sdk.logLevel.OFF ?? "OFF");
    }),
    ignoreElements(),
  );

export const epics = [initializeMedalliaEpic, setMedalliaLogLevelEpic];
