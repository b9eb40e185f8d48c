import type { Action } from "@reduxjs/toolkit";
import { useCallback, useEffect, useState } from "react";
import { useStore } from "react-redux";
import { TIME_CONSTANTS } from "#core/timeConstants";
import type { RootState } from "#state/RootState";
import { selectIsWaitingForAny } from "#state/selectors/app";

const RETRY_INTERVAL_MS = 250;
/** What isn't taken on by then is refused for another reason. */
const RETRY_TIMEOUT_MS = TIME_CONSTANTS.FIVE_SECONDS_MS + 1.5 * RETRY_INTERVAL_MS;

/**
 * For a press whose call isn't taken on within 5 s of the last one. Who corrects what was refused, or removes the next
 * thing, faster than that needn't press again: the action goes out when its time has come, and until then `isHeldBack`
 * is true. `waitingFor` is what `app.waiting` holds while the call runs.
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
    const end = setTimeout(() => {
      // On a busy phone one more try could come before the page is drawn, and would be held back for good.
      clearInterval(retryTimer);
      setPendingAction(undefined);
    }, RETRY_TIMEOUT_MS);
    return () => {
      clearInterval(retryTimer);
      clearTimeout(end);
    };
  }, [pendingAction, send]);
  return { send, isHeldBack: !!pendingAction };
}
