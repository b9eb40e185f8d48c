import type { Action } from "@reduxjs/toolkit";
import { filter, interval, map, type Observable, startWith, take, takeUntil } from "rxjs";
import { WAITING_FOR } from "#core/waitingFor";
import { type LoginValues, startLogin } from "#state/actions/account";
import { startWaitingFor } from "#state/actions/waiting";

/** A sign-in isn't taken on within 5 s of the last one. Who was refused then needn't do again what led to this one. */
export function retryLoginUntilStarted(values: LoginValues, action$: Observable<Action>) {
  const loginAction = startLogin(values);
  const isLoginStarted = (action: Action) => startWaitingFor.match(action) && action.name === WAITING_FOR.LOGIN;
  return interval(250).pipe(
    startWith(0),
    take(22),
    map(() => loginAction),
    takeUntil(action$.pipe(filter(isLoginStarted))),
  );
}
