import { useLayoutEffect } from "react";
import { useDispatch } from "react-redux";
import { pullRefreshAddCallback, pullRefreshRemoveCallback } from "#state/actions/screen";

/**
 * Calls `refresh` before the first paint, and whenever the guest pulls down to refresh. Memoise `refresh`, or it is
 * called after each render.
 */
export function useRefreshOnMountAndPull(refresh: () => void, id = "refresh") {
  const dispatch = useDispatch();
  useLayoutEffect(() => {
    refresh();
    dispatch(pullRefreshAddCallback(id, refresh));
    return () => {
      dispatch(pullRefreshRemoveCallback());
    };
  }, [dispatch, id, refresh]);
}
