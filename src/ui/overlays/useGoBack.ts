import { useCallback } from "react";
import { useDispatch } from "react-redux";
import { goBack } from "redux-first-history";
import { getHistoryIndex } from "#core/getHistoryIndex";
import { routerReplace } from "#state/actions/router";

/** Leads back to the page before; a guest who came here straight from outside gets `fallback`, as a rule the home page. */
export function useGoBack(fallback = "/") {
  const dispatch = useDispatch();
  return useCallback(() => {
    // The first page may have two places.
    dispatch(getHistoryIndex() < 1 ? routerReplace(fallback) : goBack());
  }, [dispatch, fallback]);
}
