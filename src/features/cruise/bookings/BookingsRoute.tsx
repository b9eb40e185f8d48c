import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { Navigate } from "react-router";
import { brandAssetFolder } from "#core/brandAssetFolder";
import { fetchAnchorPageAction } from "#state/actions/content";
import { updateDayStart } from "#state/actions/screen";
import { selectIsAuthenticated } from "#state/selectors/account";
import { selectBookingsByTimeDisembark } from "#state/selectors/bookings";
import { AnchorPage } from "#ui/content/AnchorPage";
import { selectHasAnyBooking } from "../selectors";
import { BookingsPage } from "./BookingsPage";

/**
 * Each sync creates new booking objects. Compare their content so that the page only re-renders if something has
 * changed.
 */
const isDeepEqual = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

export function BookingsRoute() {
  const dispatch = useDispatch();
  const isAuthenticated = useSelector(selectIsAuthenticated);
  const hasBooking = useSelector(selectHasAnyBooking);
  const bookings = useSelector(selectBookingsByTimeDisembark, isDeepEqual);
  useEffect(() => {
    dispatch(fetchAnchorPageAction(brandAssetFolder, "account_bookings"));
    dispatch(updateDayStart());
  }, [dispatch]);

  if (!isAuthenticated) return <AnchorPage pageRoot={brandAssetFolder} pageId="account_bookings" />;
  return hasBooking ? <BookingsPage bookings={bookings} /> : <Navigate to="/account/bookings/missing" replace />;
}
