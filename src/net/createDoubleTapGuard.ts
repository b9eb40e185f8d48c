import { filter } from "rxjs";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { getDisplayedPage } from "./displayedPage";
import {
  isForcedRequest,
  type ThrottledTrigger,
  type TriggerThrottle,
  type TriggerThrottleContext,
} from "./TriggerThrottle";

interface Success {
  /** From `performance.now`, which isn't affected when the device's clock is set back. */
  time: number;
  /** Page on the screen when the response arrived. */
  page?: string;
}

/**
 * Ignores triggers while a request to the same path is running, and for a second after it succeeded. If the app then
 * opens another page, also ignores them until that page has appeared, because the guest can still tap the old page's
 * button. After a failure, the guest can try again immediately.
 */
export function createDoubleTapGuard<Trigger extends ThrottledTrigger>({
  getPath,
  isNextPageOpening,
}: TriggerThrottleContext<Trigger>): TriggerThrottle<Trigger> {
  const runningPaths = new Set<string>();
  const lastSuccesses = new Map<string, Success>();

  function isDoubleTap(path: string) {
    if (runningPaths.has(path)) return true;
    const success = lastSuccesses.get(path);
    if (!success) return false;
    const isOldPageShown = success.page === getDisplayedPage() && isNextPageOpening();
    return isOldPageShown || performance.now() - success.time < TIME_CONSTANTS.ONE_SECOND_MS;
  }

  return {
    dropEarlyTriggers: filter((trigger) => isForcedRequest(trigger) || !isDoubleTap(getPath(trigger))),
    trackRequest(event, path) {
      if (event === "started") {
        runningPaths.add(path);
        return;
      }
      runningPaths.delete(path);
      if (event === "responded") lastSuccesses.set(path, { time: performance.now(), page: getDisplayedPage() });
      // Keep the entry after "cancelled". An action that follows the response may also cancel the call, e.g. after a
      // sign-in.
      if (event === "failed") lastSuccesses.delete(path);
    },
  };
}
