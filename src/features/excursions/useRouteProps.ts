import { useMemo } from "react";
import { useLocation, useParams } from "react-router";

/** What the selectors that read a route take as their second argument. */
export function useRouteProps() {
  const params = useParams();
  const location = useLocation();
  return useMemo(() => ({ match: { params }, location, history: { location } }), [params, location]);
}
