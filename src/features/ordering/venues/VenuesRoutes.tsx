import { useLayoutEffect } from "react";
import { useDispatch } from "react-redux";
import { Outlet, useLocation } from "react-router";
import { fetchOrderingStatus } from "#state/actions/dining";
import { useIsOffline } from "#ui/hooks/useIsOffline";

/**
 * Around every page of a venue: has fetched what there is and what is open, so that a link may lead to each. It asks before
 * the first paint: a menu that isn't sure mustn't flash up.
 */
export function VenuesRoutes() {
  const dispatch = useDispatch();
  const { key } = useLocation();
  const isOffline = useIsOffline();
  // biome-ignore lint/correctness/useExhaustiveDependencies: again on every page, and when the connection is back
  useLayoutEffect(() => {
    dispatch(fetchOrderingStatus());
  }, [dispatch, key, isOffline]);
  return <Outlet />;
}
