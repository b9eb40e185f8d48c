import { useDispatch, useSelector } from "react-redux";
import { useLocation } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";
import { useIntl } from "#brand/useIntl";
import { appLauncherPlugin } from "#native/appLauncher";
import { openInAppBrowserUrl } from "#native/openInAppBrowserUrl";
import { logout } from "#state/actions/account";
import { routerReplace } from "#state/actions/router";
import { selectIsAuthenticated } from "#state/selectors/account";
import { usePageTitle } from "../hooks/usePageTitle";
import { DIALOG_BUTTON } from "./dialogButton";
import { NativeModal } from "./NativeModal";
import { useGoBack } from "./useGoBack";

interface RedirectModalProps {
  /** The sign-in by key card isn't enough. */
  requireFullLogin?: boolean;
  /** In place of the words about signing in. */
  message?: MessageDescriptor;
  /** A route, or an address outside of the app. */
  to?: string;
  /** In place of going back. */
  onCancel?: () => void;
}

const isExternalUrl = (to: string) => /^(https?|ftp|pressreader):/i.test(to);
const isPressReaderUrl = (to: string) => /^pressreader:/i.test(to);

function openExternalUrl(to: string) {
  if (isPressReaderUrl(to)) void appLauncherPlugin.openUrl({ url: to }).catch(() => {});
  else openInAppBrowserUrl(to, "_blank");
}

/** In the place of a page, which then has no name of its own. */
function PageTitle() {
  const { formatMessage } = useIntl();
  usePageTitle(formatMessage(appMessages.logIn));
  return null;
}

/** Asks a guest to go elsewhere: to the sign-in that a page needs, or to another site. */
export function RedirectModal({ requireFullLogin = false, message, to, onCancel }: RedirectModalProps) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const referrer = useLocation();
  const isAuthenticated = useSelector(selectIsAuthenticated);
  const goBack = useGoBack();

  const signInPrompt = requireFullLogin
    ? { message: appMessages.fullAuthenticationRequired, to: "/login" }
    : { message: appMessages.authenticationRequired, to: "/landing" };
  const target = to ?? signInPrompt.to;

  const redirectToTarget = () => {
    if (isExternalUrl(target)) {
      if (isAuthenticated) dispatch(logout());
      openExternalUrl(target);
      // The reader needs a moment to come to the front.
      setTimeout(goBack, isPressReaderUrl(target) ? 1000 : 0);
    } else if (isAuthenticated) {
      // The end of the sign-out leads to the target.
      dispatch(logout({ target, referrer }));
    } else dispatch(routerReplace(target, { referrer }));
  };

  return (
    <>
      {!message && !onCancel && <PageTitle />}
      <NativeModal
        isOpen
        type="CONFIRM"
        message={formatMessage(appMessages.redirect, { message: formatMessage(message ?? signInPrompt.message) })}
        buttons={{ ok: { label: formatMessage(appMessages.yes) } }}
        onButtonPress={(code) => (code === DIALOG_BUTTON.FIRST ? redirectToTarget() : (onCancel ?? goBack)())}
      />
    </>
  );
}
