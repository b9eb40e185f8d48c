import { useEffect, useState } from "react";
import { useDispatch } from "react-redux";
import { useParams } from "react-router";
import { WAITING_FOR } from "#core/waitingFor";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { getShorexByDepartureId } from "./actions";
import { SHOREX_BY_DEPARTURE_ID } from "./api";
import { useRouteExcursion } from "./useRouteExcursion";

const SEARCHING = [SHOREX_BY_DEPARTURE_ID, WAITING_FOR.SHOREX_REFRESH];

/** The departure that the page's address names. Its day is fetched when it isn't there, as after a tap on a link. */
export function useFetchedExcursion() {
  const dispatch = useDispatch();
  const { departureID = "" } = useParams();
  const excursion = useRouteExcursion();
  const isSearching = useIsWaitingFor(SEARCHING);
  const [askedFor, setAskedFor] = useState<string>();
  const isMissing = !excursion;
  useEffect(() => {
    if (isMissing) dispatch(getShorexByDepartureId(departureID));
    setAskedFor(departureID);
  }, [dispatch, isMissing, departureID]);
  return { excursion, isSearching: isMissing && (isSearching || askedFor !== departureID) };
}
