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

/**
 * Parent route of all pages of the check-in wizard. Before each page renders, it starts fetching the check-in again.
 */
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

  // biome-ignore lint/correctness/useExhaustiveDependencies: run only when the wizard opens
  useLayoutEffect(() => saveWizardEntryIndex(navigationType !== "POP"), []);

  // biome-ignore lint/correctness/useExhaustiveDependencies: fetch again from the new server when the network changes
  useLayoutEffect(() => {
    dispatch(refreshOlciData({ force: true }));
    setRequestedPath(pathname);
  }, [dispatch, pathname, network]);

  // Fetch the check-in when the bookings arrive after the page has opened, or when the next booking changes.
  useEffect(() => {
    if (bookingNumber && !hasCheckinRecord) dispatch(refreshOlciData({ force: true }));
  }, [dispatch, bookingNumber, hasCheckinRecord]);

  // The steps use relative links, which replace the part of the path after the last slash. They need a path without a
  // trailing slash.
  if (pathname.endsWith("/")) return <Navigate to={pathname.replace(/\/+$/, "")} replace />;
  return requestedPath === pathname && <Outlet />;
}
