import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { selectShorexImageSources } from "#state/selectors/app";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { shorexImagesActions } from "../reducers";

const IMAGE_REQUESTS = [shorexImagesActions.fetchShorexImageUrls.type];

/**
 * Asks which pictures these tours have, unless it is known or being asked. A list that was stored may have come without
 * them, and the next day's question takes the place of one that still runs.
 */
export function useFetchShorexImages(tourIds: readonly string[]) {
  const dispatch = useDispatch();
  const sources = useSelector(selectShorexImageSources);
  const isFetchingImages = useIsWaitingFor(IMAGE_REQUESTS);
  const missing = tourIds.filter((id) => id && sources[id] === undefined).join(" ");
  useEffect(() => {
    if (missing && !isFetchingImages)
      dispatch(shorexImagesActions.fetchShorexImageUrls({ tourIds: missing.split(" ") }));
  }, [dispatch, missing, isFetchingImages]);
}
