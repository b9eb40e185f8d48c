import { useEffect, useRef } from "react";
import { useDispatch } from "react-redux";
import { useLocation } from "react-router";
import { logout } from "#state/actions/account";
import { MinHeightPage } from "#ui/layout/PageContainer";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";

/**
 * Signs the guest out, and then opens the path `target` from the location's state. The rest of the state is passed on
 * to that page.
 */
export function LogoutPage() {
  const dispatch = useDispatch();
  const { state } = useLocation();
  const hasStartedLogoutRef = useRef(false);
  useEffect(() => {
    if (!hasStartedLogoutRef.current) dispatch(logout((state as { target?: string } | null) ?? { target: "/landing" }));
    hasStartedLogoutRef.current = true;
  }, [dispatch, state]);
  return (
    <MinHeightPage>
      <LoadingOverlay display />
    </MinHeightPage>
  );
}
