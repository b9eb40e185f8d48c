import { useEffect, useState } from "react";
import { useSelector } from "react-redux";
import { Navigate, useLocation } from "react-router";
import { useAdobeAnalytics } from "#analytics/useAdobeAnalytics";
import { initialState } from "#state/initialState";
import { selectRawFeatureFlags } from "#state/selectors/app";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";

/** How long to wait for the feature flags, counted from the app's start. */
const FEATURE_FLAGS_TIMEOUT_MS = 10_000;

/**
 * Redirects unknown paths to the home page. Feature flags from the server determine which pages exist. On the very
 * first start, they haven't loaded yet, so wait for them before redirecting.
 */
export function UnknownRoute() {
  const areFlagsLoaded = useSelector(selectRawFeatureFlags) !== initialState.app.rawFeatureFlags;
  const [isWaiting, setIsWaiting] = useState(() => performance.now() < FEATURE_FLAGS_TIMEOUT_MS);
  useEffect(() => {
    const timer = setTimeout(setIsWaiting, FEATURE_FLAGS_TIMEOUT_MS - performance.now(), false);
    return () => clearTimeout(timer);
  }, []);
  return isWaiting && !areFlagsLoaded ? <LoadingOverlay display /> : <HomeRedirect />;
}

function HomeRedirect() {
  const { pathname } = useLocation();
  const { trackPageLoadError } = useAdobeAnalytics();
  useEffect(() => {
    console.error(`Navigated to unknown route: ${pathname}`);
    const error = { message: `Unknown route: ${pathname}`, code: "ROUTE_NOT_FOUND" };
    trackPageLoadError(error, "helmsight:not-found", { pathname, loadType: "navigation" });
  }, [pathname, trackPageLoadError]);
  return <Navigate to="/" replace />;
}
