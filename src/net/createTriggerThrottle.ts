import { TIME_CONSTANTS } from "#core/timeConstants";
import type { ApiEpicDescriptor, EpicTrigger, TriggeringAction } from "./ApiEpicDescriptor";
import { createPathThrottle } from "./createPathThrottle";
import { createTimeThrottle } from "./createTimeThrottle";
import type { TriggerThrottle, TriggerThrottleContext } from "./TriggerThrottle";

/** Creates the throttle that a call's descriptor sets in `options.throttle`. */
export function createTriggerThrottle<T extends EpicTrigger>(
  { type = "getJson", options }: Pick<ApiEpicDescriptor<T, unknown>, "type" | "options">,
  context: TriggerThrottleContext<TriggeringAction<T>>,
): TriggerThrottle<TriggeringAction<T>> {
  const { throttleUrlTime, lastPathOnly = false, ...timeThrottle } = options?.throttle ?? {};
  if (!throttleUrlTime) return createTimeThrottle({ ...timeThrottle, isGetRequest: type.startsWith("get") }, context);
  const throttleMs = throttleUrlTime === true ? TIME_CONSTANTS.TWO_MINUTES_MS : throttleUrlTime;
  return createPathThrottle({ throttleMs, lastPathOnly }, context);
}
