import { useEffect, useRef } from "react";
import { useDispatch } from "react-redux";
import { useLocation } from "react-router";
import { logout } from "#state/actions/account";
import { LoadingOverlay } from "#ui/layout/LoadingOverlay";
import { MinHeightPage } from "#ui/layout/PageContainer";

/** Signs the guest out. The end of it leads to the `target` of the location's state, and hands the rest on. */
export function LogoutPage() {
  const dispatch = useDispatch();
  const { state } = useLocation();
  const hasStarted = useRef(false);
  useEffect(() => {
    if (!hasStarted.current) dispatch(logout((state as { target?: string } | null) ?? { target: "/landing" }));
    hasStarted.current = true;
  }, [dispatch, state]);
  return (
    <MinHeightPage>
      <LoadingOverlay display />
    </MinHeightPage>
  );
}
