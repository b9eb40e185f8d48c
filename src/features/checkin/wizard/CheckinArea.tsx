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
import { saveWizardEntryIndex } from "./useWizardNavigation";

/** Around all pages of the wizard: each asks for the record again, before it is drawn. */
export function CheckinArea() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const { pathname } = useLocation();
  const navigationType = useNavigationType();
  const network = useSelector(selectNetworkState);
  const bookingNumber = useSelector(selectNextBooking)?.bookingNumber;
  const hasCheckinRecord = !!useSelector(selectCheckin).bookingNumber;
  const [requestedPath, setRequestedPath] = useState<string>();
  usePageTitle(formatMessage(appMessages.onlineCheckin));

  // biome-ignore lint/correctness/useExhaustiveDependencies: the wizard is entered once
  useLayoutEffect(() => saveWizardEntryIndex(navigationType !== "POP"), []);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another network may have what the last one hadn't
  useLayoutEffect(() => {
    dispatch(refreshOlciData({ force: true }));
    setRequestedPath(pathname);
  }, [dispatch, pathname, network]);

  // The bookings may come later than the guest, and a change of the voyage takes the record away.
  useEffect(() => {
    if (bookingNumber && !hasCheckinRecord) dispatch(refreshOlciData({ force: true }));
  }, [dispatch, bookingNumber, hasCheckinRecord]);

  // The steps' own links replace what stands behind the last slash.
  if (pathname.endsWith("/")) return <Navigate to={pathname.replace(/\/+$/, "")} replace />;
  return requestedPath === pathname && <Outlet />;
}
