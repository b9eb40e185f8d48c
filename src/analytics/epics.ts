import type { Action } from "@reduxjs/toolkit";
import { StateObservable } from "redux-observable";
import { ignoreElements, merge, Subject, tap } from "rxjs";
import type { AppEpic, EpicDependencies } from "#net/EpicDependencies";
import { appStart } from "#state/actions/app";
import type { RootState } from "#state/RootState";
import { errorMonitorEpic } from "./errorMonitorEpic";
import { whenReportsLoaded } from "./whenReportsLoaded";

interface ForwardedAction {
  action: Action;
  /** State right after the action. */
  state: RootState;
}

/**
 * Runs the epics in `reports.ts` once their chunk has loaded. Returns a function that forwards an action to these
 * epics. Actions forwarded before the chunk has loaded are queued.
 */
function runReportEpics(initialState: RootState, dependencies: EpicDependencies) {
  const forwardedAction$ = new Subject<Action>();
  const states = new Subject<RootState>();
  const forwardedState$ = new StateObservable(states, initialState);
  whenReportsLoaded(({ epics }) =>
    merge(...epics.map((epic) => epic(forwardedAction$, forwardedState$, dependencies))).subscribe(),
  );
  return ({ action, state }: ForwardedAction) =>
    whenReportsLoaded(() => {
      states.next(state);
      forwardedAction$.next(action);
    });
}

/** Forwards every action to the epics in `reports.ts`. */
const forwardToReportsEpic: AppEpic = (action$, state$, dependencies) => {
  const forwardAction = runReportEpics(state$.value, dependencies);
  let hasStarted = false;
  const actionsBeforeStart: ForwardedAction[] = [];
  return action$.pipe(
    tap((action) => {
      const forwarded = { action, state: state$.value };
      hasStarted ||= appStart.match(action);
      // `appStart` reports the first page, so forward it before any earlier actions.
      if (!hasStarted) {
        actionsBeforeStart.push(forwarded);
        return;
      }
      forwardAction(forwarded);
      for (const earlier of actionsBeforeStart.splice(0)) forwardAction(earlier);
    }),
    ignoreElements(),
  );
};

export const epics: readonly AppEpic[] = [forwardToReportsEpic, errorMonitorEpic];
