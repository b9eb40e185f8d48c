import { useSelector } from "react-redux";
import { NETWORK_STATES } from "#core/states";
import { selectFeatureFlags, selectNetworkState } from "#state/selectors/app";

/**
 * Whether guests can register with a passkey instead of a password. This needs a confirmed connection to the servers.
 */
export function useIsPasswordOptional() {
  const { OWNID } = useSelector(selectFeatureFlags);
  const network = useSelector(selectNetworkState);
  return !!OWNID && (network === NETWORK_STATES.CLOUD || network === NETWORK_STATES.SHIP);
}
