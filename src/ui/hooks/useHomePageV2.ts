import { shallowEqual, useSelector } from "react-redux";
import { FEATURE_STATES, type FeatureState } from "#core/states";
import { selectFeatureFlags } from "#state/selectors/app";
import { selectUserFeatureState } from "#state/selectors/featureState";

const { NO_NETWORK_AUTH, ON_SHIP_AUTH, OFF_SHIP_AUTH, ON_SHIP_NO_MATCH, ON_SHIP_UNAUTH } = FEATURE_STATES;
const onCruise: FeatureState[] = [NO_NETWORK_AUTH, ON_SHIP_AUTH, OFF_SHIP_AUTH, ON_SHIP_NO_MATCH, ON_SHIP_UNAUTH];

/** Whether the second home page, with its header, footer and side menu, is in force. */
export function useHomePageV2() {
  const flags = useSelector(selectFeatureFlags, shallowEqual);
  const state = useSelector(selectUserFeatureState);
  return onCruise.includes(state) ? !!flags.HOME_PAGE_V2 : !!flags.PRE_NO_CRUISE_V2;
}
