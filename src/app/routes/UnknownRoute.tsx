import { useEffect } from "react";
import { Navigate, useLocation } from "react-router";
import { useAdobeAnalytics } from "#analytics/useAdobeAnalytics";

/** A path without a screen leads home. */
export function UnknownRoute() {
  const { pathname } = useLocation();
  const { trackPageLoadError } = useAdobeAnalytics();
  useEffect(() => {
    console.error(`Navigated to unknown route: ${pathname}`);
    const error = { message: `Unknown route: ${pathname}`, code: "ROUTE_NOT_FOUND" };
    trackPageLoadError(error, "helmsight:not-found", { pathname, loadType: "navigation" });
  }, [pathname, trackPageLoadError]);
  return <Navigate to="/" replace />;
}
