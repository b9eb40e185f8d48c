import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { selectShorexImageSources } from "#state/selectors/app";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { shorexImagesActions } from "../reducers";

const IMAGE_REQUESTS = [shorexImagesActions.fetchShorexImageUrls.type];

/**
 * Loads the missing picture URLs of these tours. They are usually loaded together with the excursions. They may be
 * missing for excursions from the last session, or if a request for another day has cancelled the previous request.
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
