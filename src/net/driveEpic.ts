import { type Action, configureStore, type Middleware, Tuple } from "@reduxjs/toolkit";
import { createEpicMiddleware } from "redux-observable";
import { initialState } from "#state/initialState";
import type { RootState } from "#state/RootState";
import type { AppEpic, EpicDependencies } from "./EpicDependencies";

/**
 * For tests: an epic on a store of its own, whose state the test may change at any time. `emitted` is what the epic
 * answers, each action behind its time in milliseconds.
 */
export function driveEpic(
  epic: AppEpic,
  dependencies: Partial<EpicDependencies> = {},
  state: RootState = initialState,
) {
  const start = Date.now();
  const emitted: [number, Action][] = [];
  const given = new Set<unknown>();
  const record: Middleware = () => (next) => (action) => {
    if (!given.has(action)) emitted.push([Date.now() - start, action as Action]);
    return next(action);
  };
  const epicMiddleware = createEpicMiddleware<Action, Action, RootState, EpicDependencies>({
    dependencies: dependencies as EpicDependencies,
  });
  let current = state;
  const store = configureStore({ reducer: () => current, middleware: () => new Tuple(record, epicMiddleware) });
  epicMiddleware.run(epic);
  const dispatch = (action: Action) => {
    given.add(action);
    store.dispatch(action);
  };
  const setState = (next: RootState) => {
    current = next;
    dispatch({ type: "state changed" });
  };
  return { dispatch, emitted, setState };
}
