import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { Navigate } from "react-router";
import { brandAssetFolder } from "#core/brandAssetFolder";
import { FEATURE_STATES } from "#core/states";
import { fetchAnchorPageAction } from "#state/actions/content";
import { updateDayStart } from "#state/actions/screen";
import { selectBookingsByTimeDisembark, selectHasAnyBooking } from "#state/selectors/bookings";
import { selectUserFeatureState } from "#state/selectors/featureState";
import { BookingsPage } from "./BookingsPage";

/** Whatever a card shows may change with a sync, which makes new records each time. */
const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

export function BookingsRoute() {
  const dispatch = useDispatch();
  const featureState = useSelector(selectUserFeatureState);
  const hasBooking = useSelector(selectHasAnyBooking);
  const bookings = useSelector(selectBookingsByTimeDisembark, isSame);
  useEffect(() => {
    dispatch(fetchAnchorPageAction(brandAssetFolder, "account_bookings"));
    dispatch(updateDayStart());
  }, [dispatch]);

  if (featureState === FEATURE_STATES.UNAUTHENTICATED) return <Navigate to="/" replace />;
  return hasBooking ? <BookingsPage bookings={bookings} /> : <Navigate to="/account/bookings/missing" replace />;
}
