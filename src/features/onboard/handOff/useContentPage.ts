import { useCallback } from "react";
import { useDispatch } from "react-redux";
import { brandAssetFolder } from "#core/brandAssetFolder";
import { fetchAnchorPageAction } from "#state/actions/content";
import { useRefresh } from "#ui/hooks/useRefresh";

/** Fetches the editors' page that stands in for a screen where its service can't be reached. */
export function useContentPage(id: string) {
  const dispatch = useDispatch();
  useRefresh(
    useCallback(() => dispatch(fetchAnchorPageAction(brandAssetFolder, id)), [dispatch, id]),
    "onRefresh",
  );
}
