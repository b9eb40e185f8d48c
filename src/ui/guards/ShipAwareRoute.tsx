import type { ReactNode } from "react";
import { FEATURE_STATES, type FeatureState } from "#core/states";
import { useFeatureState } from "../hooks/useFeatureState";

interface ShipAwareRouteProps {
  onShip: ReactNode;
  offShip: ReactNode;
}

const onShipStates: readonly FeatureState[] = [FEATURE_STATES.ON_SHIP_AUTH, FEATURE_STATES.ON_SHIP_UNAUTH];

/** One screen on the ship, another elsewhere; it changes in place. */
export const ShipAwareRoute = ({ onShip, offShip }: ShipAwareRouteProps) =>
  onShipStates.includes(useFeatureState()) ? onShip : offShip;
