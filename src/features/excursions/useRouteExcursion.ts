import { useSelector } from "react-redux";
import type { RootState } from "#state/RootState";
import { selectExcursionForRoute } from "./selectors";
import { useRouteProps } from "./useRouteProps";

/** Returns the departure with the id in the page's URL, or undefined if its day hasn't been loaded. */
export function useRouteExcursion() {
  const route = useRouteProps();
  return useSelector((state: RootState) => selectExcursionForRoute(state, route));
}
