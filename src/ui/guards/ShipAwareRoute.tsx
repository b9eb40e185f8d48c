import type { ReactNode } from "react";
import { FEATURE_STATES, type FeatureState } from "#core/states";
import { useFeatureState } from "../hooks/useFeatureState";

interface ShipAwareRouteProps {
  onShip: ReactNode;
  offShip: ReactNode;
}

const onShipStates: readonly FeatureState[] = [FEATURE_STATES.ON_SHIP_AUTH, FEATURE_STATES.ON_SHIP_UNAUTH];

/** Shows one screen on the ship's network and another screen elsewhere, at the same URL. */
export const ShipAwareRoute = ({ onShip, offShip }: ShipAwareRouteProps) =>
  onShipStates.includes(useFeatureState()) ? onShip : offShip;
