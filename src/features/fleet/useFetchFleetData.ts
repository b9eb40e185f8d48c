import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { selectNetworkState } from "#state/selectors/app";
import { fetchDeckplans, fetchFleetShipData } from "./actions";

/**
 * Loads the ships and their deck plans when a page opens, and again when the network changes, because the app may have
 * been offline before.
 */
export function useFetchFleetData() {
  const dispatch = useDispatch();
  const network = useSelector(selectNetworkState);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the data may be available on another network
  useEffect(() => {
    dispatch(fetchFleetShipData());
    dispatch(fetchDeckplans());
  }, [dispatch, network]);
}
