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
 * Fetches the check-in again for each page. Returns whether the request for the current page has started. Wait for this
 * before rendering the page so that the check-in counts as loading from the first render.
 */
function useRefreshCheckinForPage(pathname: string) {
  const dispatch = useDispatch();
  const network = useSelector(selectNetworkState);
  const bookingNumber = useSelector(selectNextBooking)?.bookingNumber;
  const hasCheckinRecord = !!useSelector(selectCheckin).bookingNumber;
  const [requestedPath, setRequestedPath] = useState<string>();

  // biome-ignore lint/correctness/useExhaustiveDependencies: fetch again from the new server when the network changes
  useLayoutEffect(() => {
    dispatch(refreshOlciData({ force: true }));
    setRequestedPath(pathname);
  }, [dispatch, pathname, network]);

  // Fetch the check-in when the bookings arrive after the page has opened, or when the next booking changes.
  useEffect(() => {
    if (bookingNumber && !hasCheckinRecord) dispatch(refreshOlciData({ force: true }));
  }, [dispatch, bookingNumber, hasCheckinRecord]);

  return requestedPath === pathname;
}

/** Parent route for all pages of the check-in wizard. */
export function CheckinArea() {
  const { formatMessage } = useIntl();
  const { pathname } = useLocation();
  const navigationType = useNavigationType();
  usePageTitle(formatMessage(appMessages.onlineCheckin));

  // biome-ignore lint/correctness/useExhaustiveDependencies: run only when the wizard opens
  useLayoutEffect(() => saveWizardEntryIndex(navigationType !== "POP"), []);
  const isRefreshStarted = useRefreshCheckinForPage(pathname);

  // Remove trailing slashes from the URL, because the relative links in the steps don't work with them.
  if (pathname.endsWith("/")) return <Navigate to={pathname.replace(/\/+$/, "")} replace />;
  return isRefreshStarted && <Outlet />;
}
