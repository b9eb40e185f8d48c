import { type Action, configureStore, createAction, type UnknownAction } from "@reduxjs/toolkit";
import { act, cleanup, render } from "@testing-library/react";
import type { ReactNode } from "react";
import { Provider } from "react-redux";
import { MemoryRouter, type MemoryRouterProps } from "react-router";
import { createEpicMiddleware } from "redux-observable";
import { EMPTY } from "rxjs";
import { afterEach } from "vitest";
import { AdobeAnalyticsProvider } from "#analytics/AdobeAnalyticsProvider";
import { isPlainRecord } from "#core/isPlainRecord";
import { formReducer } from "#forms/formReducer";
import type { AppEpic, EpicDependencies } from "#net/EpicDependencies";
import { combineSliceReducers } from "#state/combineSliceReducers";
import { initialState } from "#state/initialState";
import type { RootState } from "#state/RootState";
import { reducers } from "#state/slices/reducers";

type DeepPartial<Value> = Value extends object ? { [Key in keyof Value]?: DeepPartial<Value[Key]> } : Value;

/** Any part of the state, e.g. `{ app: { network: "SHIP" } }`. */
export type PartialState = DeepPartial<RootState>;

/** Returns a copy of the value with the given fields. Lists are replaced, not merged. */
function merge<Value>(value: Value, changes: unknown): Value {
  if (!isPlainRecord(value) || !isPlainRecord(changes)) return changes as Value;
  const changed = Object.entries(changes).map(([key, change]) => [key, merge(value[key], change)]);
  return { ...value, ...Object.fromEntries(changed) };
}

const stateChanged = createAction<PartialState>("state changed");

interface RenderScreenOptions {
  /** Path of the screen, or its location. Defaults to "/". */
  location?: NonNullable<MemoryRouterProps["initialEntries"]>[number];
  /** Reducer for the feature's own state. Forms and the shared slices of `app` work without it. */
  reduce?: (state: RootState, action: UnknownAction) => RootState;
  /** Epic that runs with the screen, and the functions that it uses, e.g. `getJson`. */
  epic?: AppEpic;
  dependencies?: Partial<EpicDependencies>;
}

afterEach(cleanup);

/**
 * Renders a screen or a part of it, for tests, and removes it after the test. The given state is merged with the
 * initial state. The test can dispatch actions, or change the state directly. `actions` lists all dispatched actions.
 */
export function renderScreen(
  screen: ReactNode,
  state: PartialState = {},
  { location = "/", reduce = (current) => current, epic = () => EMPTY, dependencies }: RenderScreenOptions = {},
) {
  const actions: UnknownAction[] = [];
  const reduceApp = combineSliceReducers("app", [reducers]);
  const epicMiddleware = createEpicMiddleware<Action, Action, RootState, EpicDependencies>({
    dependencies: dependencies as EpicDependencies,
  });
  const store = configureStore({
    reducer: (current = merge(initialState, state), action) => {
      actions.push(action);
      if (stateChanged.match(action)) return merge(current, action.payload);
      const { app, form } = current;
      return reduce({ ...current, app: reduceApp(app, action), form: formReducer(form, action) }, action);
    },
    middleware: (getDefault) => getDefault({ serializableCheck: false, immutableCheck: false }).concat(epicMiddleware),
  });
  epicMiddleware.run(epic);
  render(
    <Provider store={store}>
      <AdobeAnalyticsProvider>
        <MemoryRouter initialEntries={[location]}>{screen}</MemoryRouter>
      </AdobeAnalyticsProvider>
    </Provider>,
  );
  const dispatch = (action: UnknownAction) => act(() => void store.dispatch(action));
  const setState = (changes: PartialState) => dispatch(stateChanged(changes));
  return { actions, dispatch, getState: store.getState, setState };
}
