import type { ReactNode } from "react";
import { useSelector } from "react-redux";
import { selectIsAuthenticated, selectRoles } from "#state/selectors/account";
import { selectFeatureFlags, selectIsLoginPending } from "#state/selectors/app";
import { RedirectModal } from "../overlays/RedirectModal";
import { InsufficientRoleAlert } from "./InsufficientRoleAlert";
import { LoginPendingPage } from "./LoginPendingPage";

interface CrewRouteProps {
  /** Roles that grant access. The user needs only one of them. By default, any signed-in user has access. */
  roles?: readonly string[];
  children: ReactNode;
}

/** Shows a crew screen to users with a required role, if the feature flag `CREW_HELMSIGHT` is on. */
export function CrewRoute({ roles = [], children }: CrewRouteProps) {
  const isLoginPending = useSelector(selectIsLoginPending);
  const isAuthenticated = useSelector(selectIsAuthenticated);
  const userRoles = useSelector(selectRoles);
  const { CREW_HELMSIGHT: isCrewAppEnabled } = useSelector(selectFeatureFlags);
  if (isLoginPending) return <LoginPendingPage />;
  if (!isAuthenticated) return <RedirectModal />;
  const hasRequiredRole = roles.length === 0 || roles.some((role) => userRoles.includes(role));
  return isCrewAppEnabled && hasRequiredRole ? children : <InsufficientRoleAlert />;
}
