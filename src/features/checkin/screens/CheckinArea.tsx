import { useEffect, useLayoutEffect, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { Navigate, Outlet, useLocation, useNavigationType } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { selectNetworkState } from "#state/selectors/app";
import { selectNextBooking } from "#state/selectors/bookings";
import { selectCheckin } from "#state/selectors/checkin";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { refreshOlciData } from "../actions";
import { noteEntry } from "../useWaysOut";

/** Around all pages of the wizard: each asks for the record again, before it is drawn. */
export function CheckinArea() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const { pathname } = useLocation();
  const navigationType = useNavigationType();
  const network = useSelector(selectNetworkState);
  const bookingNumber = useSelector(selectNextBooking)?.bookingNumber;
  const hasRecord = !!useSelector(selectCheckin).bookingNumber;
  const [askedOn, setAskedOn] = useState<string>();
  usePageTitle(formatMessage(appMessages.onlineCheckin));

  // biome-ignore lint/correctness/useExhaustiveDependencies: the wizard is entered once
  useLayoutEffect(() => noteEntry(navigationType !== "POP"), []);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another network may have what the last one hadn't
  useLayoutEffect(() => {
    dispatch(refreshOlciData({ force: true }));
    setAskedOn(pathname);
  }, [dispatch, pathname, network]);

  // The bookings may come later than the guest, and a change of the voyage takes the record away.
  useEffect(() => {
    if (bookingNumber && !hasRecord) dispatch(refreshOlciData({ force: true }));
  }, [dispatch, bookingNumber, hasRecord]);

  // The steps' own links replace what stands behind the last slash.
  if (pathname.endsWith("/")) return <Navigate to={pathname.replace(/\/+$/, "")} replace />;
  return askedOn === pathname && <Outlet />;
}
