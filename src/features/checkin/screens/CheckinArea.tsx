import { useLayoutEffect, useState } from "react";
import { useDispatch } from "react-redux";
import { Outlet, useLocation } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { refreshOlciData } from "#state/actions/checkin";
import { usePageTitle } from "#ui/hooks/usePageTitle";

/** Around all pages of the wizard: each asks for the record again, before it is drawn. */
export function CheckinArea() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const { pathname } = useLocation();
  const [askedOn, setAskedOn] = useState<string>();
  usePageTitle(formatMessage(appMessages.onlineCheckin));

  useLayoutEffect(() => {
    dispatch(refreshOlciData({ force: true }));
    setAskedOn(pathname);
  }, [dispatch, pathname]);

  return askedOn === pathname && <Outlet />;
}
