import { type Action, configureStore, type Middleware } from "@reduxjs/toolkit";
import { createEpicMiddleware } from "redux-observable";
import { concat, filter, ignoreElements, ReplaySubject, tap } from "rxjs";
import { logApp } from "#core/loggers";
import { setCredentialsReader } from "#core/redactCredentials";
import { registerTestHook } from "#core/registerTestHook";
import type { AppEpic, EpicDependencies } from "#net/EpicDependencies";
import { createNetworkApi } from "#net/NetworkApi";
import { loginSuccess, logoutComplete, tokenVerifySuccess } from "#state/actions/account";
import { appPause, resetStateOnVersionChange, restoreVoyageState } from "#state/actions/app";
import { updateNetworkState } from "#state/actions/network";
import { shipTimeActions } from "#state/actions/ship";
import type { RootState } from "#state/RootState";
import { selectUserFeatureState } from "#state/selectors/featureState";
import { selectCruiseItineraryShipDays, selectUserItinerary } from "#state/selectors/itinerary";
import { selectMyItineraryByDate } from "#state/selectors/schedule";
import { reevaluateFeatureFlagsEpic } from "../sync/reevaluateFeatureFlagsEpic";
import { appVersionEpic } from "./appVersionEpic";
import { createRootEpic } from "./createRootEpic";
import { exceptionCatcherMiddleware } from "./exceptionCatcherMiddleware";
import { loggerMiddleware } from "./loggerMiddleware";
import { purgeStoredState } from "./purgeStoredState";
import { rootReducer } from "./rootReducer";
import { createReduxHistory, routerMiddleware } from "./router";
import { createStatePersistor, loadStoredState } from "./storedState";
import { hideVisitedPages } from "./visitedPages";

/** Makes the one store, with the state of the last run, and starts everything that listens to it. */
export function configureAppStore(legacyState: Partial<RootState>) {
  const epicMiddleware = createEpicMiddleware<Action, Action, RootState, EpicDependencies>();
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

  let store: ReturnType<typeof buildStore>;
  try {
    const preloadedState = loadStoredState(legacyState);
    logApp("Initializing store", preloadedState);
    store = buildStore(preloadedState);
    // Every screen asks for it: what can't answer would stop this start and all that follow.
    selectUserFeatureState(store.getState());
  } catch (error) {
    logApp("Initializing store error", error);
    purgeStoredState();
    store = buildStore();
  }
  // A reducer that redacts mustn't ask the store.
  let { account, form } = store.getState();
  store.subscribe(() => {
    ({ account, form } = store.getState());
  });
  setCredentialsReader(() => [account.user, ...Object.values(form).map(({ values }) => values)]);
  const persistor = createStatePersistor(store);
  // Only now: the page's real address takes the place of the stored one.
  const history = createReduxHistory(store);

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
  /** The features' epics hear of all that has happened before they came. */
  const runFeatureEpics = ({ epics, epicDependencies }: typeof import("../epics")) => {
    earlierActions$.complete();
    epicMiddleware.run((action$, state$) =>
      createRootEpic(epics)(concat(earlierActions$, action$), state$, epicDependencies),
    );
  };

  addEventListener("error", ({ error, message }) => logApp("window.onError", error ?? message));
  createNetworkApi({
    getShipCode: () => store.getState().ship.code,
    getNetworkState: () => store.getState().app.network,
    getToken: () => store.getState().account.user.token,
    onNetworkChanged: (state) => store.dispatch(updateNetworkState(state)),
  });
  registerTestHook("store", store);
  const lastRunState = store.getState();
  store.dispatch(resetStateOnVersionChange());
  if (lastRunState.app.lastVersion !== null && lastRunState.account.user.token !== account.user.token) {
    // A new version asks the servers for the guest again. They may be out of reach for hours, also at the pier.
    store.dispatch(tokenVerifySuccess(lastRunState.account.user));
    store.dispatch(shipTimeActions.updateShipTime(lastRunState.ship.time));
    let restoredState = lastRunState;
    try {
      for (const select of [selectMyItineraryByDate, selectUserItinerary, selectCruiseItineraryShipDays])
        select(lastRunState);
    } catch (error) {
      // An older version has stored the plans in another way. Bookings, passes and tickets hold all the same.
      logApp("The plans of the last version can't be read", error);
      const { cruise } = store.getState();
      const { itinerary, schedule } = account;
      restoredState = { ...lastRunState, account: { ...lastRunState.account, itinerary, schedule }, cruise };
    }
    store.dispatch(restoreVoyageState(restoredState));
  }
  return { store, persistor, history, runFeatureEpics };
}

export type AppStore = ReturnType<typeof configureAppStore>["store"];
