import { useEffect, useState } from "react";
import { useSelector } from "react-redux";
import { Navigate, useLocation } from "react-router";
import { useAdobeAnalytics } from "#analytics/useAdobeAnalytics";
import { initialState } from "#state/initialState";
import { selectRawFeatureFlags } from "#state/selectors/app";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";

/** How long the app waits for the feature flags, counted from its start. */
const FEATURE_FLAGS_TIMEOUT_MS = 10_000;

/**
 * Redirects unknown paths to the home page. Which pages exist depends on feature flags from the server. If the app
 * opens for the first time with a link to such a page, wait for the flags first.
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
