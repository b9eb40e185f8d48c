import { useLayoutEffect } from "react";
import { useDispatch } from "react-redux";
import { Outlet, useLocation } from "react-router";
import { fetchOrderingStatus } from "#state/actions/dining";
import { useIsOffline } from "#ui/hooks/useIsOffline";

/**
 * Parent route for all venue pages. It loads the venues and their open status so that a link can open any of these
 * pages directly. The layout effect sends the requests before the first paint. Otherwise, an outdated menu would be
 * visible for a moment.
 */
export function VenuesRoutes() {
  const dispatch = useDispatch();
  const { key } = useLocation();
  const isOffline = useIsOffline();
  // biome-ignore lint/correctness/useExhaustiveDependencies: load again on each page, because venues open and close
  useLayoutEffect(() => {
    dispatch(fetchOrderingStatus());
  }, [dispatch, key, isOffline]);
  return <Outlet />;
}
