import { useEffect, useState } from "react";
import { useSelector } from "react-redux";
import { Navigate, useLocation } from "react-router";
import { useAdobeAnalytics } from "#analytics/useAdobeAnalytics";
import { initialState } from "#state/initialState";
import { selectRawFeatureFlags } from "#state/selectors/app";
import { LoadingOverlay } from "#ui/layout/LoadingOverlay";

/** So long after its start the app waits for the list of screens. */
const PATIENCE_MS = 10_000;

/**
 * A path without a screen leads home. Which screens there are the server says: who opens the app for the first time, by
 * a link to one of them, waits for that.
 */
export function UnknownRoute() {
  const areFlagsKnown = useSelector(selectRawFeatureFlags) !== initialState.app.rawFeatureFlags;
  const [isPatient, setIsPatient] = useState(() => performance.now() < PATIENCE_MS);
  useEffect(() => {
    const timer = setTimeout(setIsPatient, PATIENCE_MS - performance.now(), false);
    return () => clearTimeout(timer);
  }, []);
  return isPatient && !areFlagsKnown ? <LoadingOverlay display /> : <NoScreen />;
}

function NoScreen() {
  const { pathname } = useLocation();
  const { trackPageLoadError } = useAdobeAnalytics();
  useEffect(() => {
    console.error(`Navigated to unknown route: ${pathname}`);
    const error = { message: `Unknown route: ${pathname}`, code: "ROUTE_NOT_FOUND" };
    trackPageLoadError(error, "helmsight:not-found", { pathname, loadType: "navigation" });
  }, [pathname, trackPageLoadError]);
  return <Navigate to="/" replace />;
}
