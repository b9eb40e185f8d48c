import { TIME_CONSTANTS } from "#core/timeConstants";
import type { GatewayInfo } from "#state/RootState";
import { type SessionUpdate, startHostedSession } from "./hostedSession";

interface HostedSessionEvents {
  /** The gateway's card fields are on the page. */
  onReady(): void;
  onUpdate(update: SessionUpdate): void;
  onTyped(): void;
  /** The gateway's script or its card fields didn't load. */
  onFail(): void;
}

/** Runs a session at the card gateway. Returns a function that stops the session and all of its events but `onTyped`. */
export function runHostedSession(info: GatewayInfo, { onReady, onUpdate, onTyped, onFail }: HostedSessionEvents) {
  const controller = new AbortController();
  // `controller.signal` can't tell this: a timeout of the script's request aborts it as well, and must be reported.
  let isStopped = false;
  const stop = () => {
    isStopped = true;
    clearTimeout(timer);
    controller.abort();
  };
  const fail = (error: unknown) => {
    if (isStopped) return;
    // The only hint that GATEWAY_SCRIPT_DIGESTS lacks the script's digest: the guest's alert doesn't give the reason.
    console.error("The card gateway didn't load:", (error as Partial<Error>).message ?? error);
    stop();
    onFail();
  };
  // The script may load without ever showing its card fields.
  const timer = setTimeout(fail, 2 * TIME_CONSTANTS.THIRTY_SECONDS_MS, "No fields");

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
  }).catch(fail);
  return stop;
}
