import { useCallback } from "react";
import { useDispatch } from "react-redux";
import { useParams } from "react-router";
import { fetchAnchorPageAction } from "#state/actions/content";
import { AnchorPage } from "#ui/content/AnchorPage";
import { useRefreshOnMountAndPull } from "#ui/hooks/useRefreshOnMountAndPull";

/** Content page for the root folder and id in the URL. */
export function AnchorPageRoute() {
  const { root = "", id = "" } = useParams();
  const dispatch = useDispatch();
  const refresh = useCallback(() => {
    // The Wi-Fi guide's pages are built into the app.
    if (root !== "offline") dispatch(fetchAnchorPageAction(root, id));
  }, [dispatch, root, id]);
  useRefreshOnMountAndPull(refresh);
  return <AnchorPage pageRoot={root} pageId={id} />;
}
