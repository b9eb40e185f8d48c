import { type Action, isAnyOf } from "@reduxjs/toolkit";
import type { StateObservable } from "redux-observable";
import {
  asapScheduler,
  filter,
  map,
  type Observable,
  observeOn,
  skipWhile,
  startWith,
  switchMap,
  take,
  tap,
} from "rxjs";
import { NETWORK_STATES, type NetworkState } from "#core/states";
import { appResume, appStart } from "#state/actions/app";
import { updateNetworkState } from "#state/actions/network";
import type { RootState } from "#state/RootState";
import { selectNetworkState } from "#state/selectors/app";
import { isStillOnTriggerPage } from "./triggerPage";

/**
 * Half of the calls are also triggered when the app starts or returns from the background. These triggers aren't
 * repeated, because that would send dozens of requests at once.
 */
const isAppEvent = isAnyOf(appStart, appResume);

const isOnline = (network: NetworkState | null) => network === NETWORK_STATES.SHIP || network === NETWORK_STATES.CLOUD;

/**
 * Remembers a call's last trigger until a response or one of the `cancelActions$` arrives. When the app is online
 * again, repeats the trigger if the guest is still on the same page.
 */
export function createTriggerRepeater<Trigger extends Action>(
  action$: Observable<Action>,
  state$: StateObservable<RootState>,
  cancelActions$: Observable<Action>,
  isRequestRunning: () => boolean,
) {
  let unansweredTrigger: Trigger | undefined;
  const remember = (trigger: Trigger) => {
    if (!isAppEvent(trigger)) unansweredTrigger = trigger;
  };
  const forget = () => {
    unansweredTrigger = undefined;
  };
  const online$ = action$.pipe(
    filter(updateNetworkState.match),
    filter(({ payload }) => isOnline(payload)),
    // The same action ends the throttle, so let it do that first.
    observeOn(asapScheduler),
    // Wait until no request is running. A request that was sent before may still fail, and must then be repeated.
    switchMap(() => action$.pipe(startWith(undefined), skipWhile(isRequestRunning), take(1))),
  );
  return {
    repeatedTrigger$: cancelActions$.pipe(
      startWith(undefined),
      tap(forget),
      switchMap(() => online$),
      map(() => unansweredTrigger),
      filter((trigger): trigger is Trigger => !!trigger && isStillOnTriggerPage(trigger, state$.value)),
    ),
    /**
     * Must be called for each trigger, even if `filter` or the throttle drops it. If the previous trigger is still
     * unanswered, or the app isn't online, remembers this trigger instead.
     */
    triggered(trigger: Trigger) {
      if (unansweredTrigger || isRequestRunning() || !isOnline(selectNetworkState(state$.value))) remember(trigger);
    },
    requestStarted: remember,
    responded: forget,
  };
}
