import { useSelector } from "react-redux";
import { NETWORK_STATES } from "#core/states";
import { selectFeatureFlags, selectNetworkState } from "#state/selectors/app";

/** Whether the sign-in may go by the passwordless service just now. */
export function useOffersPasswordless() {
  const { OWNID } = useSelector(selectFeatureFlags);
  const isOffline = useSelector(selectNetworkState) === NETWORK_STATES.OFFLINE;
  return !!OWNID && !isOffline;
}
