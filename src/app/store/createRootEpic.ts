import type { Action } from "@reduxjs/toolkit";
import { catchError, concat, merge, Observable, of, Subject } from "rxjs";
import type { AppEpic } from "#net/EpicDependencies";
import { epicFailure } from "#state/actions/errors";

/**
 * Combines epics into one that subscribes to the actions only once. If an epic fails, reports the error and restarts
 * it.
 */
export const createRootEpic =
  (epics: readonly AppEpic[]): AppEpic =>
  (action$, state$, dependencies) => {
    const sharedAction$ = new Subject<Action>();

    const runEpic = (epic: AppEpic) => {
      let hasStarted = false;
      const output$ = new Observable<Action>((subscriber) => {
        hasStarted = false;
        epic(sharedAction$, state$, dependencies).subscribe(subscriber);
        hasStarted = true;
      });
      return output$.pipe(
        catchError((error, restartedOutput$) => {
          const failure$ = of(epicFailure({ error }));
          // Don't restart an epic that fails while it is starting, because it would fail again and again.
          return hasStarted ? concat(failure$, restartedOutput$) : failure$;
        }),
      );
    };

    return new Observable((subscriber) => {
      merge(...epics.map(runEpic)).subscribe(subscriber);
      // Subscribe to `action$` last. It may replay earlier actions, and all epics must receive them.
      action$.subscribe(sharedAction$);
    });
  };
