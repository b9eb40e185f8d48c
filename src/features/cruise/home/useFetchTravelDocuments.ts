import { useCallback, useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { parseDateUtc } from "#core/time";
import { getBoardingPassAction } from "#state/actions/account";
import { getShorexTicket } from "#state/actions/excursions";
import type { RootState } from "#state/RootState";
import { selectPrincipal } from "#state/selectors/account";
import { selectNextBookingDisembark, selectToday } from "#state/selectors/bookings";
import { createSelector } from "#state/selectors/createSelector";
import { selectIsOnVoyage } from "#state/selectors/featureState";
import { useOnAppResume } from "#ui/hooks/useOnAppResume";

/** Boarding passes become available this many days before the ship sails. */
const CHECK_IN_OPENS_DAYS_BEFORE = 14;

/** Returns the booking number of a voyage that begins today or within the next two weeks. */
const selectUpcomingBookingNumber = createSelector([selectNextBookingDisembark, selectToday], (booking, today) => {
  const days = today && parseDateUtc(booking?.sailDate).diff(today.startOf("day")).as("days");
  return days !== undefined && days >= 0 && days <= CHECK_IN_OPENS_DAYS_BEFORE ? booking?.bookingNumber : undefined;
});

const selectIsGuestOnVoyage = (state: RootState) => !!selectPrincipal(state) && selectIsOnVoyage(state);

/**
 * Loads the boarding passes and excursion tickets in advance, because there may be no connection when the guest has to
 * show them.
 */
export function useFetchTravelDocuments() {
  const dispatch = useDispatch();
  const bookingNumber = useSelector(selectUpcomingBookingNumber);
  const isOnVoyage = useSelector(selectIsGuestOnVoyage);
  const fetchTravelDocuments = useCallback(() => {
    if (bookingNumber) dispatch(getBoardingPassAction(bookingNumber));
    if (isOnVoyage) dispatch(getShorexTicket());
  }, [bookingNumber, isOnVoyage, dispatch]);
  useEffect(fetchTravelDocuments, [fetchTravelDocuments]);
  useOnAppResume(fetchTravelDocuments);
}
