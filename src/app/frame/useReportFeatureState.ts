import { useEffect, useRef } from "react";
import { useDispatch, useSelector } from "react-redux";
import { logApp, logFeatureState } from "#core/loggers";
import { FEATURE_STATES, type FeatureState } from "#core/states";
import { precruiseToOnShipNoMatch, updateFeatureState } from "#state/actions/app";
import { refreshShip } from "#state/actions/ship";
import { selectUserFeatureState } from "#state/selectors/featureState";

const { AUTHENTICATED, NO_NETWORK_AUTH, OFF_SHIP_AUTH, ON_SHIP_AUTH, ON_SHIP_NO_MATCH, UNAUTHENTICATED } =
  FEATURE_STATES;

/** Dispatches the guest's feature state, e.g. "ON_SHIP_AUTH", when the app starts and after each change. */
export function useReportFeatureState() {
  const dispatch = useDispatch();
  const current = useSelector(selectUserFeatureState);
  const previous = useRef<FeatureState>(undefined);

  useEffect(() => {
    const previousState = previous.current;
    if (current === previousState) return;
    previous.current = current;
    logFeatureState(`Feature state is changing from ${previousState} to ${current}`);
    dispatch(updateFeatureState(current));
    if (current === UNAUTHENTICATED || current === NO_NETWORK_AUTH) return;
    const hasGoneAshore = previousState === ON_SHIP_AUTH && current === OFF_SHIP_AUTH;
    if (!hasGoneAshore) {
      logApp("Calling refresh ship action");
      dispatch(refreshShip());
    }
    if (previousState === AUTHENTICATED && current === ON_SHIP_NO_MATCH) dispatch(precruiseToOnShipNoMatch());
  }, [current, dispatch]);
}
