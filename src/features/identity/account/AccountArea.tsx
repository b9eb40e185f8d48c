import { useSelector } from "react-redux";
import { Outlet, useLocation } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { selectIsOffline } from "#state/selectors/app";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { AccountBackground } from "#ui/layout/backgrounds";
import { PageContainer } from "#ui/layout/PageContainer";
import { selectRegisteredGuestTokenRefreshRequired } from "../selectors";
import { TokenRefreshDialog } from "./TokenRefreshDialog";

/** Pages with the passes that a guest must show, e.g. at the gangway. */
const PASS_PATH_PATTERN = /^\/account\/(wallet|boardingPass|keycard)\b/i;

/**
 * Parent route for the pages under "/account". If the guest must enter the password again, the pages stay hidden until
 * that is done.
 */
export function AccountArea() {
  const isPasswordRequired = useSelector(selectRegisteredGuestTokenRefreshRequired);
  const isOffline = useSelector(selectIsOffline);
  const { pathname } = useLocation();
  // The password can't be checked offline. Show the passes without it so that guests can always present their boarding
  // pass at the pier.
  const isPasswordExempt = isOffline && PASS_PATH_PATTERN.test(pathname);
  return (
    <>
      {!isPasswordExempt && <TokenRefreshDialog />}
      {isPasswordRequired && !isPasswordExempt ? <AccountPlaceholderPage /> : <Outlet />}
    </>
  );
}

function AccountPlaceholderPage() {
  const { formatMessage } = useIntl();
  usePageTitle(formatMessage(appMessages.myAccount));
  return (
    <PageContainer style={{ position: "relative" }}>
      <AccountBackground />
    </PageContainer>
  );
}
