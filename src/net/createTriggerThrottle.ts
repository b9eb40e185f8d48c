import { type Action, isAnyOf } from "@reduxjs/toolkit";
import {
  filter,
  ignoreElements,
  type MonoTypeOperatorFunction,
  merge,
  type Observable,
  tap,
  throttle,
  timer,
} from "rxjs";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { clearToken, logoutComplete, logoutSuccess } from "#state/actions/account";
import { voyageChangeReset } from "#state/actions/app";
import { updateNetworkState } from "#state/actions/network";
import type { ApiEpicDescriptor, EpicTrigger, TriggeringAction } from "./ApiEpicDescriptor";

const { FIVE_SECONDS_MS, TWO_MINUTES_MS } = TIME_CONSTANTS;

interface TriggerThrottle<Trigger> {
  /** Operator that drops each trigger that comes too soon after another one. */
  dropEarlyTriggers: MonoTypeOperatorFunction<Trigger>;
  /** Must be called at each step of a request, because a failed or cancelled one may be repeated at once. */
  trackRequest(event: "started" | "responded" | "failed" | "cancelled", path: string): void;
}

interface ThrottleContext<Trigger> {
  action$: Observable<Action>;
  getPath(trigger: Trigger): string;
  isOffline(): boolean;
}

const isForcedRequest = ({ force, payload }: { force?: boolean; payload?: unknown }) =>
  force || (payload as { force?: boolean } | undefined)?.force;

/**
 * Whether the action clears fetched data from the state, so that the data may be fetched again at once. A sign-out clears
 * data twice, on `logoutSuccess` and on `logoutComplete`, and some requests are sent between the two.
 */
const clearsFetchedData = isAnyOf(logoutSuccess, logoutComplete, clearToken, voyageChangeReset);

/** Limits how often the triggers of `createApiEpic` start a call, as set in the descriptor's `options.throttle`. */
export function createTriggerThrottle<T extends EpicTrigger>(
  descriptor: Pick<ApiEpicDescriptor<T, unknown>, "type" | "options">,
  context: ThrottleContext<TriggeringAction<T>>,
): TriggerThrottle<TriggeringAction<T>> {
  const { throttleUrlTime, lastPathOnly = false, ...timeThrottle } = descriptor.options?.throttle ?? {};
  if (!throttleUrlTime) return createTimeThrottle(descriptor.type, timeThrottle, context);
  return createPathThrottle(throttleUrlTime === true ? TWO_MINUTES_MS : throttleUrlTime, lastPathOnly, context);
}

/** Limits all triggers together, whatever path they request. */
function createTimeThrottle<Trigger>(
  requestType = "getJson",
  { time = FIVE_SECONDS_MS, leading, trailing }: { time?: number; leading?: boolean; trailing?: boolean },
  { action$, isOffline }: ThrottleContext<Trigger>,
): TriggerThrottle<Trigger> {
  let hasFailedOffline = false;

  const endsThrottle = (action: Action) => {
    // A request that failed offline may be repeated as soon as the network changes.
    if (updateNetworkState.match(action)) return hasFailedOffline;
    // After a change of voyage, GET requests may be repeated at once. Others keep a throttle of more than 5 s, because
    // they are meant to be sent rarely.
    if (voyageChangeReset.match(action)) return requestType.startsWith("get") || time <= FIVE_SECONDS_MS;
    return clearsFetchedData(action);
  };

  return {
    dropEarlyTriggers: throttle(() => merge(timer(time), action$.pipe(filter(endsThrottle))), { leading, trailing }),
    trackRequest(event) {
      hasFailedOffline = event === "failed" && isOffline();
    },
  };
}

/** Limits the requests for each path separately, from the time of its last request or response. */
function createPathThrottle<Trigger extends { force?: boolean; delay?: number }>(
  throttleMs: number,
  lastPathOnly: boolean,
  { action$, getPath }: ThrottleContext<Trigger>,
): TriggerThrottle<Trigger> {
  const lastRequestTimes = new Map<string, number>();
  let pathRequestedInTick: string | undefined;

  const isRecentlyRequested = (path: string, { delay }: Trigger) => {
    const lastTime = lastRequestTimes.get(path);
    // If the device's clock was set back, the difference is negative. `Math.abs` keeps it from blocking the path.
    return lastTime !== undefined && Math.abs(Date.now() - lastTime) < (delay || throttleMs);
  };

  /** Whether the trigger may start a call. Several triggers in one tick send a single request. */
  const isPathDue = (trigger: Trigger) => {
    const path = getPath(trigger);
    if (path === pathRequestedInTick) return false;
    // Let a forced request for another path through, since the first response doesn't include its data.
    if (!isForcedRequest(trigger) && (pathRequestedInTick !== undefined || isRecentlyRequested(path, trigger))) {
      return false;
    }
    pathRequestedInTick = path;
    setTimeout(() => {
      pathRequestedInTick = undefined;
    });
    return true;
  };

  const forgetClearedData$ = action$.pipe(
    filter(clearsFetchedData),
    tap(() => {
      lastRequestTimes.clear();
      pathRequestedInTick = undefined;
    }),
    ignoreElements(),
  );

  return {
    // `forgetClearedData$` comes first, because `logoutComplete` clears data and also triggers calls.
    dropEarlyTriggers: (trigger$) => merge(forgetClearedData$, trigger$.pipe(filter(isPathDue))),
    trackRequest(event, path) {
      if (event === "started" && lastPathOnly) lastRequestTimes.clear();
      if (event === "started" || event === "responded") lastRequestTimes.set(path, Date.now());
      else lastRequestTimes.delete(path);
    },
  };
}
