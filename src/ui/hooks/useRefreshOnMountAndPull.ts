import { useLayoutEffect } from "react";
import { useDispatch } from "react-redux";
import { pullRefreshAddCallback, pullRefreshRemoveCallback } from "#state/actions/screen";

/**
 * Fetches what a screen shows: when it opens, before the first paint, and whenever the guest pulls it down. `refresh`
 * must stay the same from render to render.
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
