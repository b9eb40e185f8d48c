import { useEffect } from "react";
import { useDispatch } from "react-redux";
import { useLocation, useParams } from "react-router";
import { routerReplace } from "#state/actions/router";
import type { BookingValues } from "./bookingRules";

/** Updates the URL when the guest selects another departure in the form. */
export function useSyncDepartureToUrl(selectedDeparture?: BookingValues["departure"]) {
  const dispatch = useDispatch();
  const { departureID } = useParams();
  const { state } = useLocation();
  useEffect(() => {
    if (selectedDeparture && String(selectedDeparture) !== departureID) {
      // Don't scroll to the top, because the guest is in the middle of the form.
      dispatch(
        routerReplace(`/shorex/${encodeURIComponent(selectedDeparture)}/book`, { ...state, ignoreScrollToTop: true }),
      );
    }
  }, [dispatch, selectedDeparture, departureID, state]);
}
