import type { ReactNode } from "react";
import { useSelector } from "react-redux";
import { Navigate } from "react-router";
import type { FeatureFlagKey } from "#core/featureFlags/featureFlagKeys";
import { settings } from "#core/settings";
import { selectFeatureFlags } from "#state/selectors/app";

interface FeatureFlagRouteProps {
  /** One of them is enough; without any the build's switch alone decides. */
  featureFlags?: readonly FeatureFlagKey[];
  children: ReactNode;
}

/** Shows a screen for testers, in builds made for them. Everybody else gets the home page. */
export function FeatureFlagRoute({ featureFlags, children }: FeatureFlagRouteProps) {
  const flags = useSelector(selectFeatureFlags);
  const isRouteEnabled = settings.ENABLE_TEST_HOOKS && (!featureFlags || featureFlags.some((key) => flags[key]));
  return isRouteEnabled ? children : <Navigate to="/" replace />;
}
