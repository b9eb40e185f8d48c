import type { FeatureFlags } from "#core/featureFlags/featureFlagKeys";
import type { FeatureState } from "#core/states";

/** What decides which pages there are. */
export interface RouteConditions {
  flags: FeatureFlags;
  featureState?: FeatureState;
  isCharterVoyage?: boolean;
}
