import type { Action } from "@reduxjs/toolkit";
import { StateObservable } from "redux-observable";
import { ignoreElements, merge, Subject, tap } from "rxjs";
import type { AppEpic } from "#net/EpicDependencies";
import type { RootState } from "#state/RootState";
import { errorMonitorEpic } from "./errorMonitorEpic";
import { whenReporting } from "./whenReporting";

/** Lets the reports' epics hear of every action, with the state of its moment, however late their script comes. */
const reportingEpics: AppEpic = (action$, state$, dependencies) => {
  const actions = new Subject<Action>();
  const states = new Subject<RootState>();
  const stateThen$ = new StateObservable(states, state$.value);
  whenReporting(({ epics }) => merge(...epics.map((epic) => epic(actions, stateThen$, dependencies))).subscribe());
  return action$.pipe(
    tap((action) => {
      const state = state$.value;
      whenReporting(() => {
        states.next(state);
        actions.next(action);
      });
    }),
    ignoreElements(),
  );
};

export const epics: readonly AppEpic[] = [reportingEpics, errorMonitorEpic];
