import { useSelector } from "react-redux";
import { NETWORK_STATES } from "#core/states";
import { selectFeatureFlags, selectNetworkState } from "#state/selectors/app";

/** Whether a registration may come with a passkey in place of a password: the servers have to be there for certain. */
export function useIsPasswordOptional() {
  const { OWNID } = useSelector(selectFeatureFlags);
  const network = useSelector(selectNetworkState);
  return !!OWNID && (network === NETWORK_STATES.CLOUD || network === NETWORK_STATES.SHIP);
}
