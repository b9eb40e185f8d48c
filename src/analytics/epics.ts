import type { Action } from "@reduxjs/toolkit";
import { StateObservable } from "redux-observable";
import { ignoreElements, merge, Subject, tap } from "rxjs";
import type { AppEpic } from "#net/EpicDependencies";
import { appStart } from "#state/actions/app";
import type { RootState } from "#state/RootState";
import { errorMonitorEpic } from "./errorMonitorEpic";
import { whenReporting } from "./whenReporting";

/** Lets the reports' epics hear of every action, with the state of its moment, however late their script comes. */
const reportingEpics: AppEpic = (action$, state$, dependencies) => {
  const actions = new Subject<Action>();
  const states = new Subject<RootState>();
  const stateThen$ = new StateObservable(states, state$.value);
  whenReporting(({ epics }) => merge(...epics.map((epic) => epic(actions, stateThen$, dependencies))).subscribe());
  const tell = (action: Action, state: RootState) =>
    whenReporting(() => {
      states.next(state);
      actions.next(action);
    });
  /** What a quick guest does before the app has started comes behind its start, which counts as the first page. */
  let early: [Action, RootState][] | undefined = [];
  return action$.pipe(
    tap((action) => {
      if (early && !appStart.match(action)) return early.push([action, state$.value]);
      tell(action, state$.value);
      for (const told of early ?? []) tell(...told);
      early = undefined;
    }),
    ignoreElements(),
  );
};

export const epics: readonly AppEpic[] = [reportingEpics, errorMonitorEpic];
