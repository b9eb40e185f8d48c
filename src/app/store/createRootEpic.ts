import type { Action } from "@reduxjs/toolkit";
import { catchError, concat, defer, EMPTY, merge, type Observable, of, Subject } from "rxjs";
import type { AppEpic } from "#net/EpicDependencies";
import { epicFailure } from "#state/actions/errors";

/** All epics on one subscription to the actions. One that fails is reported and starts anew; one that fails while it starts stays off. */
export const createRootEpic =
  (epics: readonly AppEpic[]): AppEpic =>
  (action$, state$, dependencies) => {
    const shared$ = new Subject<Action>();
    const runEpic = (epic: AppEpic): Observable<Action> =>
      defer(() => {
        let started = false;
        const start$ = defer(() => {
          started = true;
          return EMPTY;
        });
        return merge(
          defer(() => epic(shared$, state$, dependencies)),
          start$,
        ).pipe(catchError((error) => concat(of(epicFailure({ error })), started ? runEpic(epic) : EMPTY)));
      });
    const listen$ = defer(() => {
      action$.subscribe(shared$);
      return EMPTY;
    });
    // First all of them listen: the stream may begin with what has happened before.
    return merge(...epics.map(runEpic), listen$);
  };
