import { useCallback } from "react";
import { useDispatch } from "react-redux";
import { brandAssetFolder } from "#core/brandAssetFolder";
import { fetchAnchorPageAction } from "#state/actions/content";
import { useRefreshOnMountAndPull } from "#ui/hooks/useRefreshOnMountAndPull";

/** Fetches the editors' page that stands in for a screen where its service can't be reached. */
export function useRefreshAnchorPage(id: string) {
  const dispatch = useDispatch();
  useRefreshOnMountAndPull(
    useCallback(() => dispatch(fetchAnchorPageAction(brandAssetFolder, id)), [dispatch, id]),
    "onRefresh",
  );
}
