import type { Action } from "@reduxjs/toolkit";
import { useCallback, useEffect, useState } from "react";
import { useStore } from "react-redux";
import { TIME_CONSTANTS } from "#core/timeConstants";
import type { RootState } from "#state/RootState";
import { selectIsWaitingForAny } from "#state/selectors/app";

const RETRY_INTERVAL_MS = 250;
/** Slightly longer than the throttle. If the call hasn't started by then, it was blocked for another reason. */
const RETRY_TIMEOUT_MS = TIME_CONSTANTS.FIVE_SECONDS_MS + 1.5 * RETRY_INTERVAL_MS;

/**
 * Returns a `send` function for actions whose server calls are limited to one every 5 seconds. If the guest taps again
 * within that time, e.g. after correcting a field, `send` repeats the action until the call starts. Until then,
 * `isHeldBack` is true. `waitingFor` is the call's identifier in `app.waiting`.
 */
export function useDispatchWithRetry(waitingFor: string) {
  const store = useStore<RootState>();
  const [pendingAction, setPendingAction] = useState<Action>();
  const send = useCallback(
    (action: Action) => {
      store.dispatch(action);
      setPendingAction(selectIsWaitingForAny(store.getState(), [waitingFor]) ? undefined : action);
    },
    [store, waitingFor],
  );
  useEffect(() => {
    if (!pendingAction) return;
    const retryTimer = setInterval(send, RETRY_INTERVAL_MS, pendingAction);
    const retryTimeout = setTimeout(() => {
      // Stop the interval here, not only in the clean-up. On a slow phone, another retry could run before the next
      // render and set `pendingAction` again.
      clearInterval(retryTimer);
      setPendingAction(undefined);
    }, RETRY_TIMEOUT_MS);
    return () => {
      clearInterval(retryTimer);
      clearTimeout(retryTimeout);
    };
  }, [pendingAction, send]);
  return { send, isHeldBack: !!pendingAction };
}
