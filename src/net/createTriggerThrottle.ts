import { TIME_CONSTANTS } from "#core/timeConstants";
import type { ApiEpicDescriptor, EpicTrigger, TriggeringAction } from "./ApiEpicDescriptor";
import { createPathThrottle } from "./createPathThrottle";
import { createRepeatGuard } from "./createRepeatGuard";
import { createTimeThrottle } from "./createTimeThrottle";
import type { TriggerThrottle, TriggerThrottleContext } from "./TriggerThrottle";

type CallOptions<T extends EpicTrigger> = Pick<ApiEpicDescriptor<T, unknown>, "type" | "options">;

const isGetRequest = ({ type = "getJson" }: { type?: string }) => type.startsWith("get");

/** Whether the call makes a change for the guest. If the app makes a change by itself, its descriptor sets a throttle. */
export const isGuestChange = <T extends EpicTrigger>(call: CallOptions<T>) =>
  !isGetRequest(call) && !call.options?.throttle;

/** Creates the throttle for a call, as explained at `ApiEpicDescriptor`. */
export function createTriggerThrottle<T extends EpicTrigger>(
  call: CallOptions<T>,
  context: TriggerThrottleContext<TriggeringAction<T>>,
): TriggerThrottle<TriggeringAction<T>> {
  if (isGuestChange(call)) return createRepeatGuard(context);
  const { followsTap, throttle = {} } = call.options ?? {};
  const { throttleUrlTime, lastPathOnly = false, trailing } = throttle;
  if (throttleUrlTime) {
    const throttleMs = throttleUrlTime === true ? TIME_CONSTANTS.TWO_MINUTES_MS : throttleUrlTime;
    return createPathThrottle({ throttleMs, lastPathOnly }, context);
  }
  const time = throttle.time ?? (followsTap ? 0 : TIME_CONSTANTS.FIVE_SECONDS_MS);
  return createTimeThrottle({ time, trailing, isGetRequest: isGetRequest(call) }, context);
}
