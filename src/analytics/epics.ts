import type { Action } from "@reduxjs/toolkit";
import { StateObservable } from "redux-observable";
import { ignoreElements, merge, Subject, tap } from "rxjs";
import type { AppEpic } from "#net/EpicDependencies";
import { appStart } from "#state/actions/app";
import type { RootState } from "#state/RootState";
import { errorMonitorEpic } from "./errorMonitorEpic";
import { whenReportsLoaded } from "./whenReportsLoaded";

/** Lets the reports' epics hear of every action, with the state of its moment, however late their script comes. */
const forwardToReportsEpic: AppEpic = (action$, state$, dependencies) => {
  const actions = new Subject<Action>();
  const states = new Subject<RootState>();
  const forwardedState$ = new StateObservable(states, state$.value);
  whenReportsLoaded(({ epics }) =>
    merge(...epics.map((epic) => epic(actions, forwardedState$, dependencies))).subscribe(),
  );
  const forwardAction = (action: Action, state: RootState) =>
    whenReportsLoaded(() => {
      states.next(state);
      actions.next(action);
    });
  /** What a quick guest does before the app has started comes behind its start, which counts as the first page. */
  let actionsBeforeStart: [Action, RootState][] | undefined = [];
  return action$.pipe(
    tap((action) => {
      if (actionsBeforeStart && !appStart.match(action)) return actionsBeforeStart.push([action, state$.value]);
      forwardAction(action, state$.value);
      for (const told of actionsBeforeStart ?? []) forwardAction(...told);
      actionsBeforeStart = undefined;
    }),
    ignoreElements(),
  );
};

export const epics: readonly AppEpic[] = [forwardToReportsEpic, errorMonitorEpic];
