import { useCallback } from "react";
import { useDispatch } from "react-redux";
import { goBack } from "redux-first-history";
import { routerReplace } from "#state/actions/router";

/** The history numbers the app's own pages, those that it has replaced not counted. The first may have two places. */
const isFirstPage = () => ((window.history.state as { idx?: number } | null)?.idx ?? 0) < 1;

/** Leads back to the page before; a guest who came here straight from outside gets `fallback`, as a rule the home page. */
export function useGoBack(fallback = "/") {
  const dispatch = useDispatch();
  return useCallback(() => {
    dispatch(isFirstPage() ? routerReplace(fallback) : goBack());
  }, [dispatch, fallback]);
}
