import { isAnyOf } from "@reduxjs/toolkit";
import {
  catchError,
  concat,
  filter,
  ignoreElements,
  interval,
  map,
  merge,
  of,
  switchMap,
  take,
  takeUntil,
  tap,
  timeout,
} from "rxjs";
import { logApp } from "#core/loggers";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { tellPlugin } from "#native/bridge";
import type { AppEpic } from "#net/EpicDependencies";
import { loginSuccess, logout, tokenVerifySuccess, verifyMyCruiseConnectionAction } from "#state/actions/account";
import { appResume, appStart, locationChanged } from "#state/actions/app";
import { epicError } from "#state/actions/errors";
import { doneWaitingFor, startWaitingFor } from "#state/actions/waiting";
import { selectPathBeforePrevious } from "#state/selectors/router";
import {
  checkForFidelioData,
  startMyCruiseConnectionPolling,
  stopMyCruiseConnectionPolling,
  syncUserDataAction,
  syncUserDataAndVerifyToken,
  syncUserDataAndVerifyTokenFailure,
  syncUserDataAndVerifyTokenSuccess,
  syncUserDataFailure,
  syncUserDataSuccess,
  tokenVerifyFailure,
  verifyToken,
} from "./actions";
import { calls } from "./api";
import { epics as biometricEpics } from "./biometricEpics";
import { epics as bookingConnectionEpics } from "./bookingConnection";
import { epics as contactInfoEpics } from "./contactInfo";
import { epics as crewEpics } from "./crew";
import { epics as keyCardEpics } from "./keyCardSignIn";
import { epics as passwordlessEpics } from "./passwordless/api";
import { epics as passwordRecoveryEpics } from "./passwordRecovery";
import { epics as registrationEpics } from "./registration";

const { ONE_HOUR_MS, ONE_MINUTE_MS, THIRTY_SECONDS_MS } = TIME_CONSTANTS;

/** Renews the account's tokens: the sync makes new ones, the check that follows fetches them. */
const syncUserDataAndVerifyTokenEpic: AppEpic = (action$) => {
  const run = () => {
    // Either call may be dropped as one too many; then no outcome ever comes.
    const deadline = new Date(Date.now() + THIRTY_SECONDS_MS);
    const synced$ = action$.pipe(
      filter(isAnyOf(syncUserDataSuccess, syncUserDataFailure)),
      take(1),
      timeout({ first: deadline }),
      tap((action) => {
        if (syncUserDataFailure.match(action)) throw action.payload;
        logApp("syncUserDataSuccess");
      }),
      ignoreElements(),
    );
    const verified$ = action$.pipe(
      filter((action) => tokenVerifySuccess.match(action) || tokenVerifyFailure.match(action)),
      take(1),
      timeout({ first: deadline }),
      tap((action) => {
        logApp(tokenVerifyFailure.match(action) ? "token verify failure" : "token verify success");
        if (tokenVerifyFailure.match(action)) throw action.payload;
      }),
      ignoreElements(),
    );
    return concat(
      of(startWaitingFor(syncUserDataAndVerifyToken.type)),
      concat(
        merge(synced$, of(syncUserDataAction({ force: true }))),
        merge(verified$, of(verifyToken({ force: true }))),
        of(syncUserDataAndVerifyTokenSuccess()),
      ).pipe(
        catchError((error) =>
          of(epicError("syncUserDataAndVerifyTokenEpic", error), syncUserDataAndVerifyTokenFailure(error)),
        ),
      ),
      of(doneWaitingFor(syncUserDataAndVerifyToken.type)),
    );
  };
  return action$.pipe(filter(syncUserDataAndVerifyToken.match), switchMap(run));
};

const myCruiseConnectionPollingEpic: AppEpic = (action$) =>
  action$.pipe(
    filter(startMyCruiseConnectionPolling.match),
    // The profile asks for it whenever the guest draws it down.
    switchMap(() => interval(ONE_MINUTE_MS).pipe(takeUntil(action$.pipe(filter(stopMyCruiseConnectionPolling.match))))),
    map(() => verifyMyCruiseConnectionAction()),
  );

const stopMyCruisePollingOnProfileEpic: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(locationChanged.match),
    filter(() => selectPathBeforePrevious(state$.value) === "/account/profile"),
    map(() => stopMyCruiseConnectionPolling()),
  );

const fidelioDataPollingEpic: AppEpic = (action$) =>
  action$.pipe(
    filter(isAnyOf(appStart, appResume)),
    switchMap(() => interval(ONE_HOUR_MS)),
    map(() => checkForFidelioData()),
  );

interface MessagesPlugin {
  setUserData(user: { token: string; mailbox: string }): unknown;
  setEnabled(options: { enabled: boolean }): unknown;
}

/** The phone shows messages of the ship to the guest who is signed in. */
const messagesPluginSessionEpic: AppEpic = (action$) =>
  action$.pipe(
    filter(isAnyOf(loginSuccess, tokenVerifySuccess, logout)),
    tap((action) => {
      const { token = "", principal = "" } = logout.match(action) ? {} : action.user;
      void tellPlugin<MessagesPlugin>("Messages", async (plugin) => {
        await plugin.setUserData({ token, mailbox: principal });
        await plugin.setEnabled({ enabled: !logout.match(action) });
      });
    }),
    ignoreElements(),
  );

export const epics: readonly AppEpic[] = [
  ...calls,
  ...bookingConnectionEpics,
  ...passwordlessEpics,
  ...biometricEpics,
  ...keyCardEpics,
  ...registrationEpics,
  ...passwordRecoveryEpics,
  ...contactInfoEpics,
  ...crewEpics,
  syncUserDataAndVerifyTokenEpic,
  myCruiseConnectionPollingEpic,
  stopMyCruisePollingOnProfileEpic,
  fidelioDataPollingEpic,
  messagesPluginSessionEpic,
];
