import type { ReactNode } from "react";
import { FEATURE_STATES, type FeatureState } from "#core/states";
import { useFeatureState } from "../hooks/useFeatureState";

interface ShipAwareRouteProps {
  onShip: ReactNode;
  offShip: ReactNode;
}

const onShipStates: readonly FeatureState[] = [FEATURE_STATES.ON_SHIP_AUTH, FEATURE_STATES.ON_SHIP_UNAUTH];

/** Shows different screens at the same URL: `onShip` on the ship's network, and `offShip` elsewhere. */
export const ShipAwareRoute = ({ onShip, offShip }: ShipAwareRouteProps) =>
  onShipStates.includes(useFeatureState()) ? onShip : offShip;
