import { TIME_CONSTANTS } from "#core/timeConstants";
import type { ApiEpicDescriptor, EpicTrigger, TriggeringAction } from "./ApiEpicDescriptor";
import { createPathThrottle } from "./createPathThrottle";
import { createRepeatGuard } from "./createRepeatGuard";
import { createTimeThrottle } from "./createTimeThrottle";
import type { TriggerThrottle, TriggerThrottleContext } from "./TriggerThrottle";

type CallOptions<T extends EpicTrigger> = Pick<ApiEpicDescriptor<T, unknown>, "type" | "options">;

const isGetRequest = ({ type = "getJson" }: { type?: string }) => type.startsWith("get");

/** Whether the call is a command from the guest: it changes data, and its descriptor sets no throttle. */
export const isCommand = <T extends EpicTrigger>(call: CallOptions<T>) =>
  !isGetRequest(call) && !call.options?.throttle;

/** Creates the throttle that a call's descriptor sets in `options.throttle`. */
export function createTriggerThrottle<T extends EpicTrigger>(
  call: CallOptions<T>,
  context: TriggerThrottleContext<TriggeringAction<T>>,
): TriggerThrottle<TriggeringAction<T>> {
  if (isCommand(call)) return createRepeatGuard(context);
  const { throttleUrlTime, lastPathOnly = false, ...timeThrottle } = call.options?.throttle ?? {};
  if (!throttleUrlTime) return createTimeThrottle({ ...timeThrottle, isGetRequest: isGetRequest(call) }, context);
  const throttleMs = throttleUrlTime === true ? TIME_CONSTANTS.TWO_MINUTES_MS : throttleUrlTime;
  return createPathThrottle({ throttleMs, lastPathOnly }, context);
}
