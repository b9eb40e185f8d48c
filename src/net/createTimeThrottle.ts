import type { Action } from "@reduxjs/toolkit";
import { filter, merge, throttle, timer } from "rxjs";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { voyageChangeReset } from "#state/actions/app";
import { updateNetworkState } from "#state/actions/network";
import { clearsFetchedData } from "./clearsFetchedData";
import type { TriggerThrottle, TriggerThrottleContext } from "./TriggerThrottle";

const { FIVE_SECONDS_MS } = TIME_CONSTANTS;

interface TimeThrottleOptions {
  /** Duration of the throttle in milliseconds. Defaults to 5 s. */
  time?: number;
  leading?: boolean;
  trailing?: boolean;
  isGetRequest: boolean;
}

/** Throttles all triggers of a call together, even if they request different paths. */
export function createTimeThrottle<Trigger>(
  { time = FIVE_SECONDS_MS, leading, trailing, isGetRequest }: TimeThrottleOptions,
  { action$, isOffline }: TriggerThrottleContext<Trigger>,
): TriggerThrottle<Trigger> {
  // A POST request with a longer throttle should be sent rarely, even if the guest switches to another voyage.
  const endsOnVoyageChange = isGetRequest || time <= FIVE_SECONDS_MS;
  let hasFailedOffline = false;

  const endsThrottle = (action: Action) => {
    // A request that failed offline may be repeated as soon as the network changes.
    if (updateNetworkState.match(action)) return hasFailedOffline;
    if (voyageChangeReset.match(action)) return endsOnVoyageChange;
    return clearsFetchedData(action);
  };

  return {
    dropEarlyTriggers: throttle(() => merge(timer(time), action$.pipe(filter(endsThrottle))), { leading, trailing }),
    trackRequest(event) {
      hasFailedOffline = event === "failed" && isOffline();
    },
  };
}
