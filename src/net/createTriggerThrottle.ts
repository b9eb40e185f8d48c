import { TIME_CONSTANTS } from "#core/timeConstants";
import type { ApiEpicDescriptor, EpicTrigger, TriggeringAction } from "./ApiEpicDescriptor";
import { createDoubleTapGuard } from "./createDoubleTapGuard";
import { createPathThrottle } from "./createPathThrottle";
import { createTimeThrottle } from "./createTimeThrottle";
import type { TriggerThrottle, TriggerThrottleContext } from "./TriggerThrottle";

type CallOptions<T extends EpicTrigger> = Pick<ApiEpicDescriptor<T, unknown>, "type" | "options">;

const isGetRequest = ({ type = "getJson" }: { type?: string }) => type.startsWith("get");

/** Whether the call makes a change that the guest has triggered with a tap. */
export const isGuestChange = <T extends EpicTrigger>(call: CallOptions<T>) =>
  !isGetRequest(call) && call.options?.triggeredBy !== "app";

/** Creates the throttle or the double-tap guard for a call. `ApiEpicDescriptor` explains which calls need which. */
export function createTriggerThrottle<T extends EpicTrigger>(
  call: CallOptions<T>,
  context: TriggerThrottleContext<TriggeringAction<T>>,
): TriggerThrottle<TriggeringAction<T>> {
  if (isGuestChange(call)) return createDoubleTapGuard(context);
  const { triggeredBy, throttle = {} } = call.options ?? {};
  const { throttleUrlTime, lastPathOnly = false, trailing } = throttle;
  if (throttleUrlTime) {
    const throttleMs = throttleUrlTime === true ? TIME_CONSTANTS.TWO_MINUTES_MS : throttleUrlTime;
    return createPathThrottle({ throttleMs, lastPathOnly }, context);
  }
  const time = throttle.time ?? (triggeredBy === "guest" ? 0 : TIME_CONSTANTS.FIVE_SECONDS_MS);
  return createTimeThrottle({ time, trailing, isGetRequest: isGetRequest(call) }, context);
}
