import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { selectShorexImageSources } from "#state/selectors/app";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { shorexImagesActions } from "./reducers";

const FETCHING = [shorexImagesActions.fetchShorexImageUrls.type];

/**
 * Asks which pictures these tours have, unless it is known or being asked. A list that was stored may have come without
 * them, and the next day's question takes the place of one that still runs.
 */
export function useShorexImages(tourIds: readonly string[]) {
  const dispatch = useDispatch();
  const sources = useSelector(selectShorexImageSources);
  const isFetching = useIsWaitingFor(FETCHING);
  const missing = tourIds.filter((id) => id && sources[id] === undefined).join(" ");
  useEffect(() => {
    if (missing && !isFetching) dispatch(shorexImagesActions.fetchShorexImageUrls({ tourIds: missing.split(" ") }));
  }, [dispatch, missing, isFetching]);
}
