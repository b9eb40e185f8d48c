import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { selectNetworkState } from "#state/selectors/app";
import { fetchDeckplans, fetchFleetShipData } from "./actions";

/** The ships are fetched when the app starts. What it missed without a connection comes as soon as there is one. */
export function useFetchFleetData() {
  const dispatch = useDispatch();
  const network = useSelector(selectNetworkState);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another network may know more
  useEffect(() => {
    dispatch(fetchFleetShipData());
    dispatch(fetchDeckplans());
  }, [dispatch, network]);
}
