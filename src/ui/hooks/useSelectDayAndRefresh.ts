import { useDispatch } from "react-redux";
import { startRefreshAllEvents } from "#state/actions/events";
import { fetchPurchasesAction } from "#state/actions/purchases";
import { refreshCruiseItinerary, setSelectedDate } from "#state/actions/ship";

/** Selects another day, an ISO date, and has fetched anew what there is to see on it. */
export function useSelectDayAndRefresh() {
  const dispatch = useDispatch();
  return (isoDate: string) => {
    dispatch(refreshCruiseItinerary());
    dispatch(fetchPurchasesAction());
    dispatch(startRefreshAllEvents({ force: false }));
    dispatch(setSelectedDate(isoDate));
  };
}
