import { useSelector } from "react-redux";
import type { RootState } from "#state/RootState";
import { selectExcursionForRoute } from "./selectors";
import { useRouteProps } from "./useRouteProps";

/** The departure that the page's address names, as far as its day has been fetched. */
export function useRouteExcursion() {
  const route = useRouteProps();
  return useSelector((state: RootState) => selectExcursionForRoute(state, route));
}
