import { useEffect, useState } from "react";
import { useDispatch } from "react-redux";
import { useParams } from "react-router";
import { WAITING_FOR } from "#core/waitingFor";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { getShorexByDepartureId } from "./actions";
import { FETCH_SHOREX_BY_DEPARTURE_ID } from "./api";
import { useRouteExcursion } from "./useRouteExcursion";

const EXCURSION_REQUESTS = [FETCH_SHOREX_BY_DEPARTURE_ID, WAITING_FOR.SHOREX_REFRESH];

/**
 * Returns the departure with the id in the page's URL. If it isn't in the store, e.g. because the guest has opened a
 * link, loads the excursions for its day.
 */
export function useFetchRouteExcursion() {
  const dispatch = useDispatch();
  const { departureID = "" } = useParams();
  const excursion = useRouteExcursion();
  const isSearching = useIsWaitingFor(EXCURSION_REQUESTS);
  const [requestedId, setRequestedId] = useState<string>();
  const isExcursionMissing = !excursion;
  useEffect(() => {
    // The app may have found the day of the departure, but then failed to load its excursions. Without `force`, the
    // throttle would drop the next search.
    if (isExcursionMissing) dispatch({ ...getShorexByDepartureId(departureID), force: true });
    setRequestedId(departureID);
  }, [dispatch, isExcursionMissing, departureID]);
  return { excursion, isSearching: isExcursionMissing && (isSearching || requestedId !== departureID) };
}
