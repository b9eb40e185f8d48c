import { type Action, configureStore, type Middleware, Tuple } from "@reduxjs/toolkit";
import { createEpicMiddleware } from "redux-observable";
import { merge } from "rxjs";
import { initialState } from "#state/initialState";
import type { RootState } from "#state/RootState";
import type { AppEpic, EpicDependencies } from "./EpicDependencies";

/**
 * Creates a store that runs only the given epics, for tests. The test can change the state at any time, or pass a
 * reducer. `emitted` lists the epics' actions, each with the milliseconds since the start, e.g. `[[100, action]]`.
 */
export function createEpicTestStore(
  epics: AppEpic | readonly AppEpic[],
  dependencies: Partial<EpicDependencies> = {},
  reduce = (state: RootState, _action: Action) => state,
) {
  const start = Date.now();
  const emitted: [number, Action][] = [];
  const actionsFromTest = new Set<unknown>();
  const recordMiddleware: Middleware = () => (next) => (action) => {
    if (!actionsFromTest.has(action)) emitted.push([Date.now() - start, action as Action]);
    return next(action);
  };
  const epicMiddleware = createEpicMiddleware<Action, Action, RootState, EpicDependencies>({
    dependencies: dependencies as EpicDependencies,
  });
  let replacementState: RootState | undefined;
  const store = configureStore({
    reducer: (state = initialState, action) => replacementState ?? reduce(state, action),
    middleware: () => new Tuple(recordMiddleware, epicMiddleware),
  });
  epicMiddleware.run((...streams) => merge(...[epics].flat().map((epic) => epic(...streams))));

  const dispatch = (action: Action) => {
    actionsFromTest.add(action);
    store.dispatch(action);
  };
  const setState = (change: (state: RootState) => RootState) => {
    replacementState = change(store.getState());
    dispatch({ type: "state changed" });
    replacementState = undefined;
  };
  return { dispatch, emitted, getState: store.getState, setState };
}
