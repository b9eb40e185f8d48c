import { useCallback } from "react";
import { useStore } from "react-redux";
import { goBack } from "redux-first-history";
import { routerReplace } from "#state/actions/router";
import type { RootState } from "#state/RootState";

/** Leads back to the page before; a guest who came here straight from outside gets the home page. */
export function useGoBack() {
  const store = useStore<RootState>();
  return useCallback(() => {
    const { previousLocations = [] } = store.getState().router;
    store.dispatch(previousLocations.length > 1 ? goBack() : routerReplace("/"));
  }, [store]);
}
