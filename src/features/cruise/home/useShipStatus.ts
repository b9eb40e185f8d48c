import { useSelector } from "react-redux";
import { FEATURE_STATES } from "#core/states";
import { formatTime } from "#core/time";
import { selectIs24Hour } from "#state/selectors/device";
import { selectShipTemperatureC, selectShipTemperatureF } from "#state/selectors/fleet";
import { selectShipCode, selectShipDateTime } from "#state/selectors/ship";
import { useFeatureState } from "#ui/hooks/useFeatureState";

/** Returns the time and the temperature on the ship, and whether to show them. */
export function useShipStatus() {
  const shipCode = useSelector(selectShipCode);
  const featureState = useFeatureState();
  const now = useSelector(selectShipDateTime);
  const is24Hour = useSelector(selectIs24Hour);
  const isShipStatusIrrelevant =
    featureState === FEATURE_STATES.PRE_BOARDING || featureState === FEATURE_STATES.UNAUTHENTICATED;
  return {
    displayWeather: !!shipCode && !isShipStatusIrrelevant,
    time: now ? formatTime(now, is24Hour) : undefined,
    celsius: useSelector(selectShipTemperatureC),
    fahrenheit: useSelector(selectShipTemperatureF),
  };
}
