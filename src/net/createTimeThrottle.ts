import type { Action } from "@reduxjs/toolkit";
import { asapScheduler, filter, ignoreElements, merge, Subject, scheduled, tap, throttle, timer } from "rxjs";
import { NETWORK_STATES, type NetworkState } from "#core/states";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { voyageChangeReset } from "#state/actions/app";
import { updateNetworkState } from "#state/actions/network";
import { clearsFetchedData } from "./clearsFetchedData";
import type { TriggerThrottle, TriggerThrottleContext } from "./TriggerThrottle";

const { FIVE_SECONDS_MS } = TIME_CONSTANTS;

interface TimeThrottleOptions {
  /** Duration of the throttle in milliseconds. */
  time: number;
  trailing?: boolean;
  isGetRequest: boolean;
}

/**
 * Emits after `ms` milliseconds. For 0, emits as soon as the current synchronous code has finished, without a timer. On
 * a busy phone, a timer would end late, and the triggers until then would be lost.
 */
const wait = (ms: number) => (ms ? timer(ms) : scheduled([0], asapScheduler));

/** Throttles all triggers of a call together, even if they request different paths. */
export function createTimeThrottle<Trigger>(
  { time, trailing, isGetRequest }: TimeThrottleOptions,
  { action$, getNetworkState }: TriggerThrottleContext<Trigger>,
): TriggerThrottle<Trigger> {
  // A POST request with a longer throttle should be sent rarely, even if the guest switches to another voyage.
  const endsOnVoyageChange = isGetRequest || time <= FIVE_SECONDS_MS;
  let canRepeatOnNetworkChange = false;
  /** Network at the time of the last request. If it wasn't known then, the first network that was found afterwards. */
  let network: NetworkState | null = null;

  function endsOnNetworkChange(nextNetwork: NetworkState | null) {
    // The ship's servers have different data. So when the device joins the ship's network, data can be requested again,
    // even if the cloud has just responded. When the device leaves the ship's network, the throttle continues. The
    // device may be back in a moment, and the cloud's response would replace what the ship has just sent, e.g. the
    // guest's own itinerary.
    const isJoiningShip = isGetRequest && network === NETWORK_STATES.CLOUD && nextNetwork === NETWORK_STATES.SHIP;
    if (network !== NETWORK_STATES.SHIP && network !== NETWORK_STATES.CLOUD) network = nextNetwork;
    return canRepeatOnNetworkChange || isJoiningShip;
  }

  const endsThrottle = (action: Action) => {
    if (updateNetworkState.match(action)) return endsOnNetworkChange(action.payload);
    if (voyageChangeReset.match(action)) return endsOnVoyageChange;
    return clearsFetchedData(action);
  };

  return {
    dropEarlyTriggers(trigger$) {
      const end$ = new Subject<Action>();
      return merge(
        // Emits nothing. Comes first, because an action that ends the throttle may also trigger the call.
        action$.pipe(filter(endsThrottle), tap(end$), ignoreElements()),
        trigger$.pipe(throttle(() => merge(wait(time), end$), { trailing })),
      );
    },
    trackRequest(event) {
      if (event === "started") network = getNetworkState();
      // A failed request may be repeated as soon as the network changes. If it changes data, this only applies if the
      // app was offline, because otherwise the server may have received the request.
      canRepeatOnNetworkChange = event === "failed" && (isGetRequest || getNetworkState() === NETWORK_STATES.OFFLINE);
    },
  };
}
