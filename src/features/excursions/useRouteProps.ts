import { useMemo } from "react";
import { useLocation, useParams } from "react-router";

/**
 * Returns the route's data in the format that selectors like `selectExcursionForRoute` expect as their second argument.
 */
export function useRouteProps() {
  const params = useParams();
  const location = useLocation();
  return useMemo(() => ({ match: { params }, location, history: { location } }), [params, location]);
}
