import { isAnyOf } from "@reduxjs/toolkit";
import { exhaustMap, filter, interval, map, switchMap, takeUntil } from "rxjs";
import { TIME_CONSTANTS } from "#core/timeConstants";
import type { AppEpic } from "#net/EpicDependencies";
import { appPause } from "#state/actions/app";
import {
  refreshMap,
  refreshMapFailure,
  refreshMapSuccess,
  startRefreshMapPolling,
  stopRefreshMapPolling,
} from "./actions";
import { calls } from "./api";

/** Updates the positions of the ships every 30 minutes while the map is open. */
const pollMapEpic: AppEpic = (action$) =>
  action$.pipe(
    filter(startRefreshMapPolling.match),
    switchMap(() =>
      interval(TIME_CONSTANTS.THIRTY_MINUTES_MS).pipe(takeUntil(action$.pipe(filter(stopRefreshMapPolling.match)))),
    ),
    map(() => refreshMap()),
  );

const retryMapEpic: AppEpic = (action$) =>
  action$.pipe(
    filter(refreshMapFailure.match),
    exhaustMap(() =>
      interval(TIME_CONSTANTS.ONE_MINUTE_MS).pipe(
        takeUntil(action$.pipe(filter(isAnyOf(refreshMapSuccess, appPause)))),
      ),
    ),
    map(() => refreshMap()),
  );

export const epics: readonly AppEpic[] = [...calls, pollMapEpic, retryMapEpic];
