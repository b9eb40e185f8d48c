import type { ReactNode } from "react";
import { useSelector } from "react-redux";
import { Navigate } from "react-router";
import type { FeatureFlagKey } from "#core/featureFlags/featureFlagKeys";
import { settings } from "#core/settings";
import { selectFeatureFlags } from "#state/selectors/app";

interface FeatureFlagRouteProps {
  /** At least one of these feature flags must be on. By default, no feature flag is required. */
  featureFlags?: readonly FeatureFlagKey[];
  children: ReactNode;
}

/** Shows a screen for testers if the app's test hooks are enabled. Otherwise, redirects to the home page. */
export function FeatureFlagRoute({ featureFlags, children }: FeatureFlagRouteProps) {
  const flags = useSelector(selectFeatureFlags);
  const isRouteEnabled = settings.ENABLE_TEST_HOOKS && (!featureFlags || featureFlags.some((key) => flags[key]));
  return isRouteEnabled ? children : <Navigate to="/" replace />;
}
