import type { ReactNode } from "react";
import { useSelector } from "react-redux";
import { Navigate, useLocation } from "react-router";
import type { RouterLocation } from "#state/RootState";
import { authTypeNone, authTypeSimple, selectAuthType } from "#state/selectors/account";
import { selectCrewHasStatus } from "#state/selectors/crew";
import { LoginPendingPage } from "./LoginPendingPage";

interface UnauthenticatedRouteProps {
  /** Whether guests who signed in with a key card may also see the screen. */
  simpleAuthCanAccess?: boolean;
  children: ReactNode;
}

/**
 * Shows a screen to users who aren't signed in, e.g. the sign-in form. Redirects signed-in guests to the page that they
 * came from, and crew members to "/crew".
 */
export function UnauthenticatedRoute({ simpleAuthCanAccess = false, children }: UnauthenticatedRouteProps) {
  const authType = useSelector(selectAuthType);
  const { referrer = "/" } = (useLocation().state ?? {}) as { referrer?: RouterLocation | string };
  const isCrew = useSelector(selectCrewHasStatus);
  const hasAccess = authType === authTypeNone || (authType === authTypeSimple && simpleAuthCanAccess);
  if (hasAccess) return children;
  const target = isCrew ? "/crew" : referrer;
  return (
    <>
      <LoginPendingPage />
      <Navigate to={target} state={typeof target === "object" ? target.state : undefined} replace />
    </>
  );
}
