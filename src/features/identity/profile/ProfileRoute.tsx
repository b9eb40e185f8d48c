import { useCallback } from "react";
import { useDispatch, useSelector } from "react-redux";
import { brandAssetFolder } from "#core/brandAssetFolder";
import { FEATURE_STATES, type FeatureState } from "#core/states";
import { refreshContactInfo, refreshUserData, verifyMyCruiseConnectionAction } from "#state/actions/account";
import { fetchAnchorPageAction } from "#state/actions/content";
import type { RootState } from "#state/RootState";
import { selectHasRouteAccess } from "#state/selectors/account";
import { selectUserFeatureState } from "#state/selectors/featureState";
import { AnchorPage } from "#ui/content/AnchorPage";
import { useRefreshOnMountAndPull } from "#ui/hooks/useRefreshOnMountAndPull";
import { RedirectModal } from "#ui/overlays/RedirectModal";
import { startMyCruiseConnectionPolling } from "../actions";
import { ProfileBody } from "./ProfileBody";

/** Feature states in which the app knows who the guest is. */
const KNOWN_GUEST_STATES: (FeatureState | null)[] = [
  FEATURE_STATES.PRE_BOARDING,
  FEATURE_STATES.AUTHENTICATED,
  FEATURE_STATES.NO_NETWORK_AUTH,
  FEATURE_STATES.ON_SHIP_AUTH,
  FEATURE_STATES.ON_SHIP_NO_MATCH,
  FEATURE_STATES.OFF_SHIP_AUTH,
];

export function ProfileRoute() {
  const dispatch = useDispatch();
  const featureState = useSelector(selectUserFeatureState);
  const isFullySignedIn = useSelector((state: RootState) => selectHasRouteAccess(state, true));
  useRefreshOnMountAndPull(
    useCallback(() => {
      dispatch(fetchAnchorPageAction(brandAssetFolder, "account_profile"));
      dispatch(refreshContactInfo());
      dispatch(refreshUserData());
      dispatch(verifyMyCruiseConnectionAction());
      dispatch(startMyCruiseConnectionPolling());
    }, [dispatch]),
  );

  if (KNOWN_GUEST_STATES.includes(featureState))
    return isFullySignedIn ? <ProfileBody /> : <RedirectModal requireFullLogin />;
  if (featureState === FEATURE_STATES.ON_SHIP_UNAUTH) return <RedirectModal requireFullLogin />;
  return <AnchorPage pageRoot={brandAssetFolder} pageId="account_profile" />;
}
