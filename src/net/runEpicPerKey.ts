import type { Action } from "@reduxjs/toolkit";
import { filter, groupBy, merge, mergeMap } from "rxjs";
import type { AppEpic } from "./EpicDependencies";

/**
 * Runs a separate instance of the epic for each key so that a throttle or a newer call only affects requests with the
 * same key. `getKey` returns a key for each action that triggers the epic, and undefined for all others.
 */
export function runEpicPerKey(epic: AppEpic, getKey: (action: Action) => string | undefined): AppEpic {
  const epicPerKey: AppEpic = (action$, state$, dependencies) => {
    const actionsWithoutKey$ = action$.pipe(filter((action) => getKey(action) === undefined));
    return action$.pipe(
      groupBy(getKey),
      filter(({ key }) => key !== undefined),
      mergeMap((actionsOfKey$) => epic(merge(actionsOfKey$, actionsWithoutKey$), state$, dependencies)),
    );
  };
  return Object.defineProperty(epicPerKey, "name", { value: epic.name });
}
