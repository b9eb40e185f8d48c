import { TIME_CONSTANTS } from "#core/timeConstants";
import type { GatewayInfo } from "#state/RootState";
import { type SessionUpdate, startHostedSession } from "./hostedSession";

interface HostedSessionEvents {
  /** Called when the gateway's card fields are on the page. */
  onReady(): void;
  onUpdate(update: SessionUpdate): void;
  onTyped(): void;
  /** Called when the gateway's script or its card fields couldn't be loaded. */
  onFail(): void;
}

/**
 * Runs a session with the card gateway. Returns a function that stops the session. After that, only `onTyped` can still
 * be called.
 */
export function runHostedSession(info: GatewayInfo, { onReady, onUpdate, onTyped, onFail }: HostedSessionEvents) {
  const controller = new AbortController();
  // `controller.signal.aborted` can't replace this flag. It is also true if the request for the script times out, which
  // must be reported.
  let isStopped = false;
  const stop = () => {
    isStopped = true;
    clearTimeout(timer);
    controller.abort();
  };
  const handleError = (error: unknown) => {
    if (isStopped) return;
    // Log the reason, because the guest's alert doesn't show it. Otherwise, nobody would notice that a digest is
    // missing from GATEWAY_SCRIPT_DIGESTS.
    console.error("The card gateway didn't load:", (error as Partial<Error>).message ?? error);
    stop();
    onFail();
  };
  // The script may load without ever showing its card fields.
  const timer = setTimeout(handleError, 2 * TIME_CONSTANTS.THIRTY_SECONDS_MS, "The card fields didn't appear in time");

  startHostedSession(info, controller, {
    initialized() {
      if (isStopped) return;
      clearTimeout(timer);
      onReady();
    },
    formSessionUpdate(update) {
      if (!isStopped) onUpdate(update);
    },
    onTyped,
  }).catch(handleError);
  return stop;
}
