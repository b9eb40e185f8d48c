import { filter, ignoreElements, merge, tap } from "rxjs";
import { clearsFetchedData } from "./clearsFetchedData";
import {
  isForcedRequest,
  type ThrottledTrigger,
  type TriggerThrottle,
  type TriggerThrottleContext,
} from "./TriggerThrottle";

interface PathThrottleOptions {
  throttleMs: number;
  /** Whether a request for another path ends the throttle of the previous path. */
  lastPathOnly: boolean;
}

/** Throttles each path separately, from the time of its last request or response. */
export function createPathThrottle<Trigger extends ThrottledTrigger>(
  { throttleMs, lastPathOnly }: PathThrottleOptions,
  { action$, getPath }: TriggerThrottleContext<Trigger>,
): TriggerThrottle<Trigger> {
  const lastRequestTimes = new Map<string, number>();
  let pathRequestedInTick: string | undefined;

  const wasRequestedRecently = (path: string) => {
    const lastTime = lastRequestTimes.get(path);
    // If the device's clock was set back, the difference is negative. Without `Math.abs`, the path could stay blocked
    // for hours.
    return lastTime !== undefined && Math.abs(Date.now() - lastTime) < throttleMs;
  };

  const mayRequest = (path: string, trigger: Trigger) => {
    if (path === pathRequestedInTick) return false;
    if (isForcedRequest(trigger)) return true;
    // Several triggers in one tick send a single request. A second call would replace the first one, whose response
    // would then be ignored. Only a forced trigger for another path may do that.
    return pathRequestedInTick === undefined && !wasRequestedRecently(path);
  };

  const rememberPathInTick = (path: string) => {
    pathRequestedInTick = path;
    setTimeout(() => {
      pathRequestedInTick = undefined;
    });
  };

  // Emits nothing. Forgets the last requests when the app clears the data that they loaded.
  const forgetClearedData$ = action$.pipe(
    filter(clearsFetchedData),
    tap(() => {
      lastRequestTimes.clear();
      pathRequestedInTick = undefined;
    }),
    ignoreElements(),
  );

  return {
    dropEarlyTriggers(trigger$) {
      const dueTrigger$ = trigger$.pipe(
        filter((trigger) => {
          const path = getPath(trigger);
          const isDue = mayRequest(path, trigger);
          if (isDue) rememberPathInTick(path);
          return isDue;
        }),
      );
      // `forgetClearedData$` comes first, because `logoutComplete` clears data and also triggers calls.
      return merge(forgetClearedData$, dueTrigger$);
    },
    trackRequest(event, path) {
      if (event === "started" && lastPathOnly) lastRequestTimes.clear();
      if (event === "started" || event === "responded") lastRequestTimes.set(path, Date.now());
      else lastRequestTimes.delete(path);
    },
  };
}
