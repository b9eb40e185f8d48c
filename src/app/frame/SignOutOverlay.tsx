import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { selectIsSigningOut } from "#state/selectors/account";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { BaseModal } from "#ui/overlays/BaseModal";

/**
 * Covers the page while the guest is being signed out, which can take half a minute. Otherwise, the next person to use
 * the device could still see the guest's pages.
 */
export function SignOutOverlay() {
  const { formatMessage } = useIntl();
  return (
    <BaseModal
      isOpen={useSelector(selectIsSigningOut)}
      isPage
      contentLabel={formatMessage(appMessages.logOut)}
      style={{ overlay: { background: brandTheme.white, animation: "none" } }}
    >
      <LoadingOverlay display />
    </BaseModal>
  );
}
