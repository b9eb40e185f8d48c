import { type Action, isAnyOf, type PayloadAction } from "@reduxjs/toolkit";
import {
  catchError,
  concat,
  EMPTY,
  endWith,
  filter,
  ignoreElements,
  interval,
  map,
  merge,
  mergeMap,
  of,
  switchMap,
  take,
  takeUntil,
  tap,
  throwError,
  timeout,
} from "rxjs";
import { logApp } from "#core/loggers";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { runPluginAction } from "#native/bridge";
import type { AppEpic } from "#net/EpicDependencies";
import { loginSuccess, logout, tokenVerifySuccess, verifyMyCruiseConnectionAction } from "#state/actions/account";
import { appResume, appStart, locationChanged } from "#state/actions/app";
import { epicError } from "#state/actions/errors";
import { doneWaitingFor, startWaitingFor } from "#state/actions/waiting";
import type { AccountUser } from "#state/types/account";
import * as actions from "./actions";
import { calls } from "./api";
import { epics as crewEpics } from "./crew/api";
import { epics as keyCardEpics } from "./keycard/api";
import { epics as bookingConnectionEpics } from "./missingBooking/api";
import { epics as passwordlessEpics } from "./passwordless/api";
import { epics as passwordRecoveryEpics } from "./passwordRecovery/api";
import { epics as contactInfoEpics } from "./profile/api";
import { epics as registrationEpics } from "./registration/api";
import { selectPathBeforePrevious } from "./selectors";
import { epics as signInEpics } from "./signIn/api";
import { epics as biometricEpics } from "./signIn/biometricEpics";

const { ONE_HOUR_MS, ONE_MINUTE_MS, THIRTY_SECONDS_MS } = TIME_CONSTANTS;

/** Renews the account's tokens. The sync request creates new tokens, and the token check then fetches them. */
const syncUserDataAndVerifyTokenEpic: AppEpic = (action$) => {
  /**
   * Dispatches a request and completes when it succeeds. Throws if the request fails or hasn't finished by the
   * deadline.
   */
  const requestAndWait = (
    request: Action,
    success: { match(action: Action): boolean },
    failure: { match(action: Action): action is PayloadAction<unknown> },
    deadline: Date,
  ) => {
    const outcome$ = action$.pipe(
      filter((action) => success.match(action) || failure.match(action)),
      take(1),
      timeout({ first: deadline }),
      mergeMap((action) => (failure.match(action) ? throwError(() => action.payload) : EMPTY)),
    );
    // Subscribe to the outcome before dispatching the request, because the request may succeed or fail immediately.
    return merge(outcome$, of(request));
  };

  const renewTokens = () => {
    // Set a deadline, because the throttle may drop a request, which then never succeeds or fails.
    const deadline = new Date(Date.now() + THIRTY_SECONDS_MS);
    const sync$ = requestAndWait(
      actions.syncUserDataAction({ force: true }),
      actions.syncUserDataSuccess,
      actions.syncUserDataFailure,
      deadline,
    ).pipe(tap({ complete: () => logApp("syncUserDataSuccess") }));
    const check$ = requestAndWait(
      actions.verifyToken({ force: true }),
      tokenVerifySuccess,
      actions.tokenVerifyFailure,
      deadline,
    ).pipe(tap({ complete: () => logApp("token verify success"), error: () => logApp("token verify failure") }));
    return concat(
      of(startWaitingFor(actions.syncUserDataAndVerifyToken.type)),
      sync$,
      check$,
      of(actions.syncUserDataAndVerifyTokenSuccess()),
    ).pipe(
      catchError((error) => [
        epicError("syncUserDataAndVerifyTokenEpic", error),
        actions.syncUserDataAndVerifyTokenFailure(error),
      ]),
      endWith(doneWaitingFor(actions.syncUserDataAndVerifyToken.type)),
    );
  };
  return action$.pipe(filter(actions.syncUserDataAndVerifyToken.match), switchMap(renewTokens));
};

const myCruiseConnectionPollingEpic: AppEpic = (action$) =>
  action$.pipe(
    filter(actions.startMyCruiseConnectionPolling.match),
    // Each pull-to-refresh on the profile page starts polling again, so stop the previous timer.
    switchMap(() =>
      interval(ONE_MINUTE_MS).pipe(takeUntil(action$.pipe(filter(actions.stopMyCruiseConnectionPolling.match)))),
    ),
    map(() => verifyMyCruiseConnectionAction()),
  );

/** Stops the polling when the guest leaves the profile page. */
const stopMyCruisePollingOnProfileEpic: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(locationChanged.match),
    filter(() => selectPathBeforePrevious(state$.value) === "/account/profile"),
    map(() => actions.stopMyCruiseConnectionPolling()),
  );

const fidelioDataPollingEpic: AppEpic = (action$) =>
  action$.pipe(
    filter(isAnyOf(appStart, appResume)),
    switchMap(() => interval(ONE_HOUR_MS)),
    map(() => actions.checkForFidelioData()),
  );

interface MessagesPlugin {
  setUserData(user: { token: string; mailbox: string }): unknown;
  setEnabled(options: { enabled: boolean }): unknown;
}

/** Passes the signed-in guest to the phone's messages plugin so that the phone shows the ship's messages. */
const messagesPluginSessionEpic: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(isAnyOf(loginSuccess, tokenVerifySuccess, logout)),
    tap((action) => {
      // Use the stored user, because the server's record may lack the token.
      const { token, principal }: Partial<AccountUser> = logout.match(action) ? {} : state$.value.account.user;
      void runPluginAction<MessagesPlugin>("Messages", async (plugin) => {
        await plugin.setUserData({ token: token ?? "", mailbox: principal ?? "" });
        await plugin.setEnabled({ enabled: !logout.match(action) });
      });
    }),
    ignoreElements(),
  );

export const epics: readonly AppEpic[] = [
  ...signInEpics,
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
