import type { Action } from "@reduxjs/toolkit";
import { filter, groupBy, merge, mergeMap } from "rxjs";
import type { AppEpic } from "./EpicDependencies";

/**
 * Runs a call once for each key: throttle, window and "the newest wins" then hold for each key by itself. `keyOf` knows
 * the key of the call's triggers; all other actions have none.
 */
export function runEpicPerKey(call: AppEpic, keyOf: (action: Action) => string | undefined): AppEpic {
  const epic: AppEpic = (action$, state$, dependencies) => {
    const others$ = action$.pipe(filter((action) => keyOf(action) === undefined));
    return action$.pipe(
      groupBy(keyOf),
      filter(({ key }) => key !== undefined),
      mergeMap((own$) => call(merge(own$, others$), state$, dependencies)),
    );
  };
  return Object.defineProperty(epic, "name", { value: call.name });
}
