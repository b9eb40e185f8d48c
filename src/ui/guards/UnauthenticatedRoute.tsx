import type { ReactNode } from "react";
import { useSelector } from "react-redux";
import { Navigate, useLocation } from "react-router";
import type { RouterLocation } from "#state/RootState";
import { authTypeNone, authTypeSimple, selectAuthType } from "#state/selectors/account";
import { LoginPendingPage } from "./LoginPendingPage";

interface UnauthenticatedRouteProps {
  /** Guests who signed in by key card see the screen too. */
  simpleAuthCanAccess?: boolean;
  children: ReactNode;
}

/** Shows a sign-in screen. Whoever has signed in goes on to the page that had asked for it. */
export function UnauthenticatedRoute({ simpleAuthCanAccess = false, children }: UnauthenticatedRouteProps) {
  const authType = useSelector(selectAuthType);
  const { referrer = "/" } = (useLocation().state ?? {}) as { referrer?: RouterLocation | string };
  const isAdmitted = authType === authTypeNone || (authType === authTypeSimple && simpleAuthCanAccess);
  if (isAdmitted) return children;
  return (
    <>
      <LoginPendingPage />
      <Navigate to={referrer} state={typeof referrer === "object" ? referrer.state : undefined} replace />
    </>
  );
}
