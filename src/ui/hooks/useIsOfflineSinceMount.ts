import { useRef } from "react";
import { useSelector } from "react-redux";
import { NETWORK_STATES } from "#core/states";
import type { RootState } from "#state/RootState";
import { selectNetworkState } from "#state/selectors/app";
import { useIsOffline } from "./useIsOffline";

const selectIsConnected = (state: RootState) => {
  const network = selectNetworkState(state);
  return network === NETWORK_STATES.SHIP || network === NETWORK_STATES.CLOUD;
};

/**
 * Whether the device hasn't been online yet since the component was mounted. A page that was opened offline loads its
 * data when this value changes. Unlike `useIsOffline`, it doesn't become true again, so a short loss of the connection
 * doesn't reload the page.
 */
export function useIsOfflineSinceMount() {
  const hasBeenConnectedRef = useRef(false);
  if (useSelector(selectIsConnected)) hasBeenConnectedRef.current = true;
  return useIsOffline() && !hasBeenConnectedRef.current;
}
