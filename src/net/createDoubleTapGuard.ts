import { filter } from "rxjs";
import { TIME_CONSTANTS } from "#core/timeConstants";
import {
  isForcedRequest,
  type ThrottledTrigger,
  type TriggerThrottle,
  type TriggerThrottleContext,
} from "./TriggerThrottle";

/** After a success, the guest can still tap the same button until the next page has appeared. */
const TIME_AFTER_SUCCESS_MS = TIME_CONSTANTS.ONE_SECOND_MS;

/**
 * Ignores triggers while a request to the same path is running, and for a second after it succeeded. After a failure,
 * the guest can try again immediately.
 */
export function createDoubleTapGuard<Trigger extends ThrottledTrigger>({
  getPath,
}: TriggerThrottleContext<Trigger>): TriggerThrottle<Trigger> {
  const blockedUntil = new Map<string, number>();
  // `performance.now` doesn't change when the device's clock is set back.
  const isBlocked = (path: string) => performance.now() < (blockedUntil.get(path) ?? 0);
  return {
    dropEarlyTriggers: filter((trigger) => isForcedRequest(trigger) || !isBlocked(getPath(trigger))),
    trackRequest(event, path) {
      if (event === "started") blockedUntil.set(path, Number.POSITIVE_INFINITY);
      else if (event === "responded") blockedUntil.set(path, performance.now() + TIME_AFTER_SUCCESS_MS);
      // After a response, "cancelled" only means that a success action also cancels the call, e.g. after a sign-in.
      else if (event === "failed" || blockedUntil.get(path) === Number.POSITIVE_INFINITY) blockedUntil.delete(path);
    },
  };
}
