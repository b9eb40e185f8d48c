import { useSelector } from "react-redux";
import { Outlet, useLocation } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { selectRegisteredGuestTokenRefreshRequired } from "#state/selectors/account";
import { selectIsOffline } from "#state/selectors/app";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { AccountBackground } from "#ui/layout/backgrounds";
import { PageContainer } from "#ui/layout/PageContainer";
import { TokenRefreshDialog } from "./TokenRefreshDialog";

/** What the guest has to show at a door or a gangway. */
const PASS_PATH_PATTERN = /^\/account\/(wallet|boardingPass|keycard)\b/i;

/** The guest's own area, under "/account". It shows nothing while it asks for the password. */
export function AccountArea() {
  const isPasswordRequired = useSelector(selectRegisteredGuestTokenRefreshRequired);
  const isOffline = useSelector(selectIsOffline);
  const { pathname } = useLocation();
  // Without a network no password can be checked: the guest would stand at the pier without a boarding pass.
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
