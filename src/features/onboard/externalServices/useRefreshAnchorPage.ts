import { useCallback } from "react";
import { useDispatch } from "react-redux";
import { brandAssetFolder } from "#core/brandAssetFolder";
import { fetchAnchorPageAction } from "#state/actions/content";
import { useRefreshOnMountAndPull } from "#ui/hooks/useRefreshOnMountAndPull";

/** Loads the content page that is shown while a service can't be reached. */
export function useRefreshAnchorPage(id: string) {
  const dispatch = useDispatch();
  useRefreshOnMountAndPull(
    useCallback(() => dispatch(fetchAnchorPageAction(brandAssetFolder, id)), [dispatch, id]),
    "onRefresh",
  );
}
