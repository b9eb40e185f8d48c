import type { Action } from "@reduxjs/toolkit";
import { filter, interval, map, type Observable, startWith, take, takeUntil } from "rxjs";
import { WAITING_FOR } from "#core/waitingFor";
import { type LoginValues, startLogin } from "#state/actions/account";
import { startWaitingFor } from "#state/actions/waiting";

const RETRY_INTERVAL_MS = 250;
/** Enough attempts to wait slightly longer than the throttle. */
const MAX_ATTEMPTS = 22;

/**
 * Dispatches the sign-in repeatedly until its request starts. Sign-ins are throttled to one every 5 seconds, so a
 * sign-in right after a failed one would be dropped.
 */
export function retryLoginUntilStarted(values: LoginValues, action$: Observable<Action>) {
  const loginAction = startLogin(values);
  const isLoginStarted = (action: Action) => startWaitingFor.match(action) && action.name === WAITING_FOR.LOGIN;
  return interval(RETRY_INTERVAL_MS).pipe(
    startWith(0),
    take(MAX_ATTEMPTS),
    map(() => loginAction),
    takeUntil(action$.pipe(filter(isLoginStarted))),
  );
}
