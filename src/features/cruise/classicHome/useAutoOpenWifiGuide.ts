import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { brandAssetFolder } from "#core/brandAssetFolder";
import { NETWORK_STATES } from "#core/states";
import { selectIsAuthenticated } from "#state/selectors/account";
import { selectNetworkState } from "#state/selectors/app";
import { selectNextBooking } from "#state/selectors/bookings";
import { selectShipDateTime } from "#state/selectors/ship";
import { guidedFeatureActions } from "#state/slices/guidedFeatures";
import { homepageActions } from "../home/reducers";
import { selectWifiGuideTrigger } from "../selectors";
import { isWifiGuideDue } from "./wifiGuide";

const { setTriggerWifiGuideLastTriggered } = homepageActions.triggerWifiGuideActions;

/** Opens the Wi-Fi guide for guests who have boarded but haven't joined the ship's network. */
export function useAutoOpenWifiGuide() {
  const dispatch = useDispatch();
  const network = useSelector(selectNetworkState);
  // Don't open the guide while the network is being detected: the phone may already be on the ship's Wi-Fi.
  const isOffShipNetwork = network === NETWORK_STATES.CLOUD || network === NETWORK_STATES.OFFLINE;
  const isSignedIn = useSelector(selectIsAuthenticated);
  const now = useSelector(selectShipDateTime);
  const lastTriggeredAt = useSelector(selectWifiGuideTrigger);
  const sailDate = useSelector(selectNextBooking)?.sailDate;
  const isGuideDue = isOffShipNetwork && isSignedIn && isWifiGuideDue(now, lastTriggeredAt, sailDate);
  useEffect(() => {
    if (!isGuideDue) return;
    dispatch(setTriggerWifiGuideLastTriggered(now?.toISO() ?? ""));
    dispatch(guidedFeatureActions.activeActions.guidedFeatureSetActive(`${brandAssetFolder}-connectWifi`));
  }, [isGuideDue, now, dispatch]);
}
