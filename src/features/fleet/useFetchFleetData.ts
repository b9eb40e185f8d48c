import { useEffect } from "react";
import { useDispatch } from "react-redux";
import { fetchDeckplans, fetchFleetShipData } from "./actions";

/** Loads the ships and their deck plans when a page opens. */
export function useFetchFleetData() {
  const dispatch = useDispatch();
  useEffect(() => {
    dispatch(fetchFleetShipData());
    dispatch(fetchDeckplans());
  }, [dispatch]);
}
