import type { ReactNode } from "react";
import { useSelector } from "react-redux";
import type { RootState } from "#state/RootState";
import { selectHasRouteAccess } from "#state/selectors/account";
import { selectIsLoginPending } from "#state/selectors/app";
import { RedirectModal } from "../overlays/RedirectModal";
import { LoginPendingPage } from "./LoginPendingPage";

interface AuthenticatedRouteProps {
  /** Whether the guest must be signed in with a password. By default, signing in with a key card is enough. */
  requireFullLogin?: boolean;
  children: ReactNode;
}

/** Shows a screen to signed-in guests, and asks everyone else to sign in. */
export function AuthenticatedRoute({ requireFullLogin, children }: AuthenticatedRouteProps) {
  const isLoginPending = useSelector(selectIsLoginPending);
  const hasAccess = useSelector((state: RootState) => selectHasRouteAccess(state, requireFullLogin));
  if (isLoginPending) return <LoginPendingPage />;
  return hasAccess ? children : <RedirectModal requireFullLogin={requireFullLogin} />;
}
