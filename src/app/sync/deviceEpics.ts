import { ofType } from "redux-observable";
import { filter, map, switchMap, throttleTime, timer } from "rxjs";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { bridgeCore } from "#native/bridge";
import type { AppEpic } from "#net/EpicDependencies";
import { logoutComplete } from "#state/actions/account";
import { appResume, appStart } from "#state/actions/app";
import { updateDayStart, updateTimeSetting } from "#state/actions/screen";

const DAY_START_REFRESH_MS = 12 * TIME_CONSTANTS.ONE_HOUR_MS;

const dayStartTimerEpic: AppEpic = (action$) =>
  action$.pipe(
    filter(appStart.match),
    switchMap(() => timer(0, DAY_START_REFRESH_MS)),
    map(() => updateDayStart()),
  );

const dayStartOnResumeEpic: AppEpic = (action$) =>
  action$.pipe(
    filter(appResume.match),
    throttleTime(TIME_CONSTANTS.FIFTEEN_MINUTES_MS),
    map(() => updateDayStart()),
  );

/**
 * Reads whether the phone uses the 24-hour clock. A sign-out resets the state, so the setting is read again afterwards.
 */
const clockFormatEpic: AppEpic = (action$, _state$, { getTwentyFourHourSetting }) =>
  action$.pipe(
    ofType(appResume.type, appStart.type, logoutComplete.type),
    filter(() => bridgeCore.isAvailable()),
    switchMap(() => getTwentyFourHourSetting()),
    map((is24Hour) => updateTimeSetting(is24Hour)),
  );

export const epics = [dayStartTimerEpic, dayStartOnResumeEpic, clockFormatEpic];
