import type { FeatureFlags } from "#core/featureFlagKeys";
import type { FeatureState } from "#core/states";

/** What decides which pages there are. */
export interface RouteConditions {
  flags: FeatureFlags;
  featureState?: FeatureState;
  isCharterVoyage?: boolean;
}
