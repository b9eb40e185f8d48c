import { useRef } from "react";
import { useSelector } from "react-redux";
import { NETWORK_STATES } from "#core/states";
import type { RootState } from "#state/RootState";
import { selectNetworkState } from "#state/selectors/app";

/**
 * Like `useSelector`, but keeps the last value while the app checks the network. During a check, the app doesn't know
 * whether the guest is on board, so parts of the page would otherwise briefly disappear.
 */
export function useSelectorWhenNetworkKnown<Value>(select: (state: RootState) => Value): Value {
  const lastSelected = useRef<{ value: Value }>(undefined);
  return useSelector((state: RootState) => {
    if (!lastSelected.current || selectNetworkState(state) !== NETWORK_STATES.PENDING)
      lastSelected.current = { value: select(state) };
    return lastSelected.current.value;
  });
}
