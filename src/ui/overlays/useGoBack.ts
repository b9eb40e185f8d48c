import { useCallback } from "react";
import { useDispatch } from "react-redux";
import { goBack } from "redux-first-history";
import { getHistoryIndex } from "#core/getHistoryIndex";
import { routerReplace } from "#state/actions/router";

/**
 * Returns a function that opens the previous page. If there is none, because the guest opened the app on this page, the
 * function opens `fallback`.
 */
export function useGoBack(fallback = "/") {
  const dispatch = useDispatch();
  return useCallback(() => {
    // The first page may have two history entries, with the indexes 0 and 0.5.
    dispatch(getHistoryIndex() < 1 ? routerReplace(fallback) : goBack());
  }, [dispatch, fallback]);
}
