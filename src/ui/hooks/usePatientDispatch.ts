import type { Action } from "@reduxjs/toolkit";
import { useCallback, useEffect, useState } from "react";
import { useStore } from "react-redux";
import type { RootState } from "#state/RootState";
import { selectIsWaitingForAny } from "#state/selectors/app";

const RETRY_MS = 250;

/**
 * For a form whose call isn't taken on within 5 s of the last one. Who corrects what was refused faster than that
 * needn't press again: the action goes out when its time has come, and until then `isHeldBack` is true. `waitingFor` is
 * what `app.waiting` holds while the call runs.
 */
export function usePatientDispatch(waitingFor: string) {
  const store = useStore<RootState>();
  const [heldBack, setHeldBack] = useState<Action>();
  const send = useCallback(
    (action: Action) => {
      store.dispatch(action);
      setHeldBack(selectIsWaitingForAny(store.getState(), [waitingFor]) ? undefined : action);
    },
    [store, waitingFor],
  );
  useEffect(() => {
    if (!heldBack) return;
    const timer = setInterval(send, RETRY_MS, heldBack);
    return () => clearInterval(timer);
  }, [heldBack, send]);
  return { send, isHeldBack: !!heldBack };
}
