import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { selectShorexImageSources } from "#state/selectors/app";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { shorexImagesActions } from "../reducers";

const IMAGE_REQUESTS = [shorexImagesActions.fetchShorexImageUrls.type];

/**
 * Loads the URLs of these tours' pictures unless they are known or loading. They are usually requested with the
 * excursions, but a stored list may lack them, and a request for another day cancels the running one.
 */
export function useFetchShorexImages(tourIds: readonly string[]) {
  const dispatch = useDispatch();
  const sources = useSelector(selectShorexImageSources);
  const isFetchingImages = useIsWaitingFor(IMAGE_REQUESTS);
  const missingTourIds = tourIds.filter((id) => id && sources[id] === undefined).join(" ");
  useEffect(() => {
    if (missingTourIds && !isFetchingImages)
      dispatch(shorexImagesActions.fetchShorexImageUrls({ tourIds: missingTourIds.split(" ") }));
  }, [dispatch, missingTourIds, isFetchingImages]);
}
