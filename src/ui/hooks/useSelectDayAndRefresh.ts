import { useDispatch } from "react-redux";
import { startRefreshAllEvents } from "#state/actions/events";
import { fetchPurchasesAction } from "#state/actions/purchases";
import { refreshCruiseItinerary, setSelectedDate } from "#state/actions/ship";

/** Returns a function that selects a day by its ISO date, and reloads the itinerary, purchases and events. */
export function useSelectDayAndRefresh() {
  const dispatch = useDispatch();
  return (isoDate: string) => {
    dispatch(refreshCruiseItinerary());
    dispatch(fetchPurchasesAction());
    dispatch(startRefreshAllEvents({ force: false }));
    dispatch(setSelectedDate(isoDate));
  };
}
