import { useLayoutEffect, useState } from "react";
import { useDispatch } from "react-redux";
import { Navigate, Outlet, useLocation, useNavigationType } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { refreshOlciData } from "#state/actions/checkin";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { noteEntry } from "../useWaysOut";

/** Around all pages of the wizard: each asks for the record again, before it is drawn. */
export function CheckinArea() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const { pathname } = useLocation();
  const navigationType = useNavigationType();
  const [askedOn, setAskedOn] = useState<string>();
  usePageTitle(formatMessage(appMessages.onlineCheckin));

  // biome-ignore lint/correctness/useExhaustiveDependencies: the wizard is entered once
  useLayoutEffect(() => noteEntry(navigationType !== "POP"), []);

  useLayoutEffect(() => {
    dispatch(refreshOlciData({ force: true }));
    setAskedOn(pathname);
  }, [dispatch, pathname]);

  // The steps' own links replace what stands behind the last slash.
  if (pathname.endsWith("/")) return <Navigate to={pathname.replace(/\/+$/, "")} replace />;
  return askedOn === pathname && <Outlet />;
}
