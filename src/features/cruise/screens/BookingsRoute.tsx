import { type ReactNode, useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { Navigate } from "react-router";
import { brandAssetFolder } from "#core/brandAssetFolder";
import { fetchAnchorPageAction } from "#state/actions/content";
import { updateDayStart } from "#state/actions/screen";
import { selectIsAuthenticated } from "#state/selectors/account";
import { selectBookingsByTimeDisembark, selectHasAnyBooking } from "#state/selectors/bookings";
import { BookingsPage } from "./BookingsPage";

/** Whatever a card shows may change with a sync, which makes new records each time. */
const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

interface Props {
  /** Stands in the place of the voyages for who hasn't signed in. */
  signedOut: ReactNode;
}

export function BookingsRoute({ signedOut }: Props) {
  const dispatch = useDispatch();
  const isAuthenticated = useSelector(selectIsAuthenticated);
  const hasBooking = useSelector(selectHasAnyBooking);
  const bookings = useSelector(selectBookingsByTimeDisembark, isSame);
  useEffect(() => {
    dispatch(fetchAnchorPageAction(brandAssetFolder, "account_bookings"));
    dispatch(updateDayStart());
  }, [dispatch]);

  if (!isAuthenticated) return signedOut;
  return hasBooking ? <BookingsPage bookings={bookings} /> : <Navigate to="/account/bookings/missing" replace />;
}
