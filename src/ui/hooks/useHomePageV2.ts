import { shallowEqual, useSelector } from "react-redux";
import { NETWORK_STATES } from "#core/states";
import { selectFeatureFlags, selectNetworkState } from "#state/selectors/app";
import { selectIsOnVoyage } from "#state/selectors/featureState";

/** The same for all who ask, also for those who ask for the first time. */
let lastAnswer: boolean | undefined;

/** Whether the second home page, with its header, footer and side menu, is in force. */
export function useHomePageV2() {
  const flags = useSelector(selectFeatureFlags, shallowEqual);
  // Not by the feature state: without a connection it is the same before a voyage and on it.
  const isOnVoyage = useSelector(selectIsOnVoyage);
  const isChecking = useSelector(selectNetworkState) === NETWORK_STATES.PENDING;
  // Each change of the phone's line makes guests look as if they were at sea for a moment.
  if (isChecking && lastAnswer !== undefined) return lastAnswer;
  lastAnswer = isOnVoyage ? !!flags.HOME_PAGE_V2 : !!flags.PRE_NO_CRUISE_V2;
  return lastAnswer;
}
