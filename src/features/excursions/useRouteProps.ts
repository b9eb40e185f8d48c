import { useMemo } from "react";
import { useLocation, useParams } from "react-router";

/** Returns the route's data in the form that selectors like `selectExcursionForRoute` expect as second argument. */
export function useRouteProps() {
  const params = useParams();
  const location = useLocation();
  return useMemo(() => ({ match: { params }, location, history: { location } }), [params, location]);
}
