import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import type { ApiError } from "#core/ApiError";
import { FORM_NAMES } from "#core/formNames";
import { useFormState } from "#forms/useFormState";
import { shorexReservationSuccessOnship } from "#state/actions/excursions";
import { routerPush } from "#state/actions/router";
import { selectShorexPendingReservation } from "#state/selectors/app";
import { endShorexTransaction } from "../actions";
import { selectIsPendingShorexBooked } from "../selectors";
import type { BookingValues } from "./bookingRules";

/**
 * Opens the confirmation page if the response to a booking request was lost, but the booking appears in the schedule
 * later. If the ship has rejected the request, the guest stays on the form, because a booking in the schedule must then
 * be someone else's.
 */
export function useRedirectOnLateConfirmation(selectedDeparture?: BookingValues["departure"]) {
  const dispatch = useDispatch();
  const isInSchedule = useSelector(selectIsPendingShorexBooked);
  const lastRequest = useSelector(selectShorexPendingReservation);
  const error = useFormState(FORM_NAMES.BOOK_NOW, (state) => state.error as ApiError | undefined);
  const isOutcomeUnknown = !!error && (error.status ?? 500) >= 500;
  // The last request may have been for another tour.
  const isForSelectedDeparture = String(lastRequest?.departureID) === String(selectedDeparture);
  const isConfirmedLate = isInSchedule && isOutcomeUnknown && isForSelectedDeparture;
  const confirmedDepartureId = isConfirmedLate ? lastRequest?.departureID : undefined;
  useEffect(() => {
    if (!confirmedDepartureId) return;
    dispatch(endShorexTransaction(confirmedDepartureId));
    dispatch(shorexReservationSuccessOnship({ departureID: confirmedDepartureId }));
    dispatch(routerPush(`/shorex/${confirmedDepartureId}/confirm`));
  }, [dispatch, confirmedDepartureId]);
}
