import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { brandAssetFolder } from "#core/brandAssetFolder";
import { NETWORK_STATES } from "#core/states";
import { selectIsAuthenticated } from "#state/selectors/account";
import { selectNetworkState } from "#state/selectors/app";
import { selectNextBooking } from "#state/selectors/bookings";
import { selectWifiGuideTrigger } from "#state/selectors/home";
import { selectShipDateTime } from "#state/selectors/ship";
import { guidedFeatureActions } from "#state/slices/guidedFeatures";
import { homepageActions } from "./homepage";
import { isWifiGuideDue } from "./model/wifiGuide";

const { setTriggerWifiGuideLastTriggered } = homepageActions.triggerWifiGuideActions;

/** Tells guests who have come on board how to join the ship's network. */
export function useWifiGuide() {
  const dispatch = useDispatch();
  const network = useSelector(selectNetworkState);
  // While the phone looks for its network, it may be the ship's.
  const isOffShip = network === NETWORK_STATES.CLOUD || network === NETWORK_STATES.OFFLINE;
  const isSignedIn = useSelector(selectIsAuthenticated);
  const now = useSelector(selectShipDateTime);
  const last = useSelector(selectWifiGuideTrigger);
  const sailDate = useSelector(selectNextBooking)?.sailDate;
  const isDue = isOffShip && isSignedIn && isWifiGuideDue(now, last, sailDate);
  useEffect(() => {
    if (!isDue) return;
    dispatch(setTriggerWifiGuideLastTriggered(now?.toISO() ?? ""));
    dispatch(guidedFeatureActions.activeActions.guidedFeatureSetActive(`${brandAssetFolder}-connectWifi`));
  }, [isDue, now, dispatch]);
}
