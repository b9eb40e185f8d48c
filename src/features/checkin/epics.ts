import { filter, map, startWith, withLatestFrom } from "rxjs";
import type { AppEpic } from "#net/EpicDependencies";
import { appStart } from "#state/actions/app";
import { refreshOlciData } from "#state/actions/checkin";
import { doneWaitingFor, startWaitingFor } from "#state/actions/waiting";
import { calls } from "./api";
import { calls as securityPhotoCalls } from "./securityPhoto/api";

/** The app's start ends all waiting, but not this fetch: no step is to be drawn from the old record meanwhile. */
const keepWaitingEpic: AppEpic = (action$) => {
  const isFetching$ = action$.pipe(
    filter((action) => startWaitingFor.match(action) || doneWaitingFor.match(action)),
    filter(({ name }) => name === refreshOlciData.type),
    map(startWaitingFor.match),
    startWith(false),
  );
  return action$.pipe(
    filter(appStart.match),
    withLatestFrom(isFetching$),
    filter(([, isFetching]) => isFetching),
    map(() => startWaitingFor(refreshOlciData.type)),
  );
};

export const epics: readonly AppEpic[] = [...calls, ...securityPhotoCalls, keepWaitingEpic];
