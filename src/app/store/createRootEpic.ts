import type { Action } from "@reduxjs/toolkit";
import { catchError, concat, merge, Observable, of, Subject } from "rxjs";
import type { AppEpic } from "#net/EpicDependencies";
import { epicFailure } from "#state/actions/errors";

/** Combines epics, which then share one subscription to the actions. If an epic fails, reports the error and restarts it. */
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
          // An epic that fails while it starts stays off: after a restart, it would fail again without end.
          return hasStarted ? concat(failure$, restartedOutput$) : failure$;
        }),
      );
    };

    return new Observable((subscriber) => {
      merge(...epics.map(runEpic)).subscribe(subscriber);
      // Subscribe last: `action$` may begin with earlier actions, and all epics must receive them.
      action$.subscribe(sharedAction$);
    });
  };
