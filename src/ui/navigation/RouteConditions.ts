import type { FeatureFlags } from "#core/featureFlags/featureFlagKeys";
import type { FeatureState } from "#core/states";

/** Conditions that determine which routes the app has. */
export interface RouteConditions {
  flags: FeatureFlags;
  featureState?: FeatureState;
  isCharterVoyage?: boolean;
}
