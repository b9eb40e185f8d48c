import { type Action, configureStore, type Middleware } from "@reduxjs/toolkit";
import { createEpicMiddleware, type EpicMiddleware } from "redux-observable";
import { concat, filter, ignoreElements, ReplaySubject, tap } from "rxjs";
import { logApp } from "#core/loggers";
import { setCredentialsReader } from "#core/redactCredentials";
import { registerTestHook } from "#core/registerTestHook";
import type { AppEpic, EpicDependencies } from "#net/EpicDependencies";
import { createNetworkApi } from "#net/NetworkApi";
import { loginSuccess, logoutComplete } from "#state/actions/account";
import { appPause, resetStateOnVersionChange } from "#state/actions/app";
import { updateNetworkState } from "#state/actions/network";
import type { RootState } from "#state/RootState";
import { selectUserFeatureState } from "#state/selectors/featureState";
import { reevaluateFeatureFlagsEpic } from "../sync/reevaluateFeatureFlagsEpic";
import { appVersionEpic } from "./appVersionEpic";
import { createRootEpic } from "./createRootEpic";
import { exceptionCatcherMiddleware } from "./exceptionCatcherMiddleware";
import { loggerMiddleware } from "./loggerMiddleware";
import { purgeStoredState } from "./purgeStoredState";
import { restoreVoyageAfterUpdate } from "./restoreVoyageAfterUpdate";
import { rootReducer } from "./rootReducer";
import { createReduxHistory, routerMiddleware } from "./router";
import { createStatePersistor, type StatePersistor } from "./statePersistor";
import { loadStoredState } from "./storedState";
import { hideVisitedPages } from "./visitedPages";

type AppEpicMiddleware = EpicMiddleware<Action, Action, RootState, EpicDependencies>;

/** Creates the store with the state of the last session, or with the initial state if the stored one is unusable. */
function createStore(epicMiddleware: AppEpicMiddleware, legacyState: Partial<RootState>) {
  const buildStore = (preloadedState?: RootState) =>
    configureStore({
      reducer: rootReducer,
      middleware: (getDefaultMiddleware) =>
        getDefaultMiddleware({ serializableCheck: false, immutableCheck: false }).concat(
          loggerMiddleware,
          epicMiddleware as Middleware,
          exceptionCatcherMiddleware,
          routerMiddleware,
        ),
      devTools: { maxAge: 100 },
      preloadedState,
    });
  try {
    const preloadedState = loadStoredState(legacyState);
    logApp("Initializing store", preloadedState);
    const store = buildStore(preloadedState);
    // Check that the stored state works. All screens use this selector, so if it threw an error, the app would fail on
    // every start.
    selectUserFeatureState(store.getState());
    return store;
  } catch (error) {
    logApp("Initializing store error", error);
    purgeStoredState();
    return buildStore();
  }
}

export type AppStore = ReturnType<typeof createStore>;

/**
 * Makes `redactCredentials` remove the guest's tokens and form values from logs. Keeps its own references to the
 * slices, because a reducer also redacts errors, and `getState()` throws while a reducer runs.
 */
function registerSecretsToRedact(store: AppStore) {
  let { account, form } = store.getState();
  store.subscribe(() => {
    ({ account, form } = store.getState());
  });
  setCredentialsReader(() => [account.user, ...Object.values(form).map(({ values }) => values)]);
}

/** Starts the store's own epics. Returns a function that starts the features' epics, whose chunk loads later. */
function startEpics(epicMiddleware: AppEpicMiddleware, persistor: StatePersistor) {
  const writeStateEpic: AppEpic = (action$) =>
    action$.pipe(
      filter((action) => loginSuccess.match(action) || appPause.match(action)),
      tap(persistor.write),
      ignoreElements(),
    );
  const purgeStateAfterLogoutEpic: AppEpic = (action$) =>
    action$.pipe(
      filter(logoutComplete.match),
      tap(() => {
        logApp("Purging stored app state");
        persistor.purge();
        hideVisitedPages();
      }),
      ignoreElements(),
    );
  const earlierActions$ = new ReplaySubject<Action>();
  const recordActionsEpic: AppEpic = (action$) => action$.pipe(tap(earlierActions$), ignoreElements());
  epicMiddleware.run(
    createRootEpic([
      appVersionEpic,
      reevaluateFeatureFlagsEpic,
      writeStateEpic,
      purgeStateAfterLogoutEpic,
      recordActionsEpic,
    ]),
  );

  return function runFeatureEpics({ epics, epicDependencies }: typeof import("../epics")) {
    earlierActions$.complete();
    // These epics also receive the actions that were dispatched before their chunk was loaded.
    epicMiddleware.run((action$, state$) =>
      createRootEpic(epics)(concat(earlierActions$, action$), state$, epicDependencies),
    );
  };
}

/** Creates the store and everything that depends on it: stored state, history, epics and API client. */
export function configureAppStore(legacyState: Partial<RootState>) {
  const epicMiddleware: AppEpicMiddleware = createEpicMiddleware();
  const store = createStore(epicMiddleware, legacyState);
  registerSecretsToRedact(store);
  const persistor = createStatePersistor(store);
  // Create the history after loading the state so that the page's URL replaces the stored route.
  const history = createReduxHistory(store);
  const runFeatureEpics = startEpics(epicMiddleware, persistor);
  addEventListener("error", ({ error, message }) => logApp("window.onError", error ?? message));
  createNetworkApi({
    getShipCode: () => store.getState().ship.code,
    getNetworkState: () => store.getState().app.network,
    getToken: () => store.getState().account.user.token,
    onNetworkChanged: (state) => store.dispatch(updateNetworkState(state)),
  });
  registerTestHook("store", store);

  const lastState = store.getState();
  // If the app has been updated, `appVersionEpic` resets the state during this dispatch.
  store.dispatch(resetStateOnVersionChange());
  restoreVoyageAfterUpdate(store, lastState);
  return { store, persistor, history, runFeatureEpics };
}
