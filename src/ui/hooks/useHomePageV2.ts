import { shallowEqual, useSelector } from "react-redux";
import { FEATURE_STATES, type FeatureState, NETWORK_STATES } from "#core/states";
import { selectFeatureFlags, selectNetworkState } from "#state/selectors/app";
import { selectUserFeatureState } from "#state/selectors/featureState";

const { NO_NETWORK_AUTH, ON_SHIP_AUTH, OFF_SHIP_AUTH, ON_SHIP_NO_MATCH, ON_SHIP_UNAUTH } = FEATURE_STATES;
const onCruise: FeatureState[] = [NO_NETWORK_AUTH, ON_SHIP_AUTH, OFF_SHIP_AUTH, ON_SHIP_NO_MATCH, ON_SHIP_UNAUTH];

/** The same for all who ask, also for those who ask for the first time. */
let lastAnswer: boolean | undefined;

/** Whether the second home page, with its header, footer and side menu, is in force. */
export function useHomePageV2() {
  const flags = useSelector(selectFeatureFlags, shallowEqual);
  const state = useSelector(selectUserFeatureState);
  const isChecking = useSelector(selectNetworkState) === NETWORK_STATES.PENDING;
  // Each change of the phone's line makes guests look as if they were at sea for a moment.
  if (isChecking && lastAnswer !== undefined) return lastAnswer;
  lastAnswer = onCruise.includes(state) ? !!flags.HOME_PAGE_V2 : !!flags.PRE_NO_CRUISE_V2;
  return lastAnswer;
}
