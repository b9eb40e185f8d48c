import { useSelector } from "react-redux";
import { NETWORK_STATES } from "#core/states";
import { selectNetworkState } from "#state/selectors/app";
import { selectHasHomePageV2 } from "#state/selectors/featureState";

/**
 * Last value, shared by all components. A component that mounts during a network check gets the same value as the
 * others.
 */
let lastKnownHomePageV2: boolean | undefined;

/**
 * Whether the guest gets the second version of the home page. Keeps its last value while the app checks the network.
 */
export function useHomePageV2() {
  const hasHomePageV2 = useSelector(selectHasHomePageV2);
  const isCheckingNetwork = useSelector(selectNetworkState) === NETWORK_STATES.PENDING;
  // During a network check, the app doesn't know whether the guest is on board. Without the last value, the home page
  // could briefly switch to the other version.
  if (isCheckingNetwork && lastKnownHomePageV2 !== undefined) return lastKnownHomePageV2;
  lastKnownHomePageV2 = hasHomePageV2;
  return lastKnownHomePageV2;
}
