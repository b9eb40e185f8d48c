import { useRef } from "react";
import { useSelector } from "react-redux";
import { NETWORK_STATES } from "#core/states";
import type { RootState } from "#state/RootState";
import { selectNetworkState } from "#state/selectors/app";

/**
 * For what depends on the network. Whenever the phone's line changes nobody knows for a moment where the guest is: until
 * then the last answer holds, or half of the page would go and come back.
 */
export function useSelectorWhenNetworkKnown<Value>(select: (state: RootState) => Value): Value {
  const lastSelected = useRef<{ value: Value }>(undefined);
  return useSelector((state: RootState) => {
    if (!lastSelected.current || selectNetworkState(state) !== NETWORK_STATES.PENDING)
      lastSelected.current = { value: select(state) };
    return lastSelected.current.value;
  });
}
