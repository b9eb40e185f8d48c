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
  /** Whether the page requires a sign-in with a password instead of a key card. */
  requireFullLogin?: boolean;
  /** Replaces the message that asks the guest to sign in. */
  message?: MessageDescriptor;
  /**
   * Path within the app, or an external URL. URLs that start with `pressreader:` open the news reader app. Defaults to
   * a sign-in page.
   */
  to?: string;
  /** Called when the guest declines. Defaults to going back. */
  onCancel?: () => void;
}

const isExternalUrl = (to: string) => /^(https?|ftp|pressreader):/i.test(to);
const isPressReaderUrl = (to: string) => /^pressreader:/i.test(to);

function openExternalUrl(to: string) {
  if (isPressReaderUrl(to)) void appLauncherPlugin.openUrl({ url: to }).catch(() => {});
  else openInAppBrowserUrl(to, "_blank");
}

/** Sets the page title when the dialog is shown instead of a page. */
function PageTitle() {
  const { formatMessage } = useIntl();
  usePageTitle(formatMessage(appMessages.logIn));
  return null;
}

/**
 * Dialog that asks whether to open another page: the sign-in page if the current page requires it, or an external site.
 */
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
      // Accepting the dialog always signs the guest out, even if the target is an external page.
      if (isAuthenticated) dispatch(logout());
      openExternalUrl(target);
      // Opening the reader app takes a moment, so go back a second later.
      setTimeout(goBack, isPressReaderUrl(target) ? 1000 : 0);
    } else if (isAuthenticated) {
      // For example, the guest has signed in with a key card, but this page requires a password. The app opens the
      // target page after the sign-out.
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
