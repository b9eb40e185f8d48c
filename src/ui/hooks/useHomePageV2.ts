import { useSelector } from "react-redux";
import { NETWORK_STATES } from "#core/states";
import { selectNetworkState } from "#state/selectors/app";
import { selectHasHomePageV2 } from "#state/selectors/featureState";

/** The same for all who ask, also for those who ask for the first time. */
let lastKnownHomePageV2: boolean | undefined;

/** `selectHasHomePageV2`, steady while the app looks for the network. */
export function useHomePageV2() {
  const hasHomePageV2 = useSelector(selectHasHomePageV2);
  const isCheckingNetwork = useSelector(selectNetworkState) === NETWORK_STATES.PENDING;
  // Each change of the phone's line makes guests look as if they were at sea for a moment.
  if (isCheckingNetwork && lastKnownHomePageV2 !== undefined) return lastKnownHomePageV2;
  lastKnownHomePageV2 = hasHomePageV2;
  return lastKnownHomePageV2;
}
