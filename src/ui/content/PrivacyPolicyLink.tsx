import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { ActionLink } from "../buttons/ActionLink";
import { useLinkHandler } from "../hooks/useLinkHandler";
import { Link } from "../text/Typography";

/** Opens what the brand says about the guest's data, in the browser inside the app. */
export function PrivacyPolicyLink() {
  const { formatMessage } = useIntl();
  const followLink = useLinkHandler();
  return (
    <Link component={ActionLink} callback={() => followLink(formatMessage(appMessages.privacyPolicyURL))}>
      {formatMessage(appMessages.privacyPolicy, { brand: formatMessage(appMessages.brand) })}
    </Link>
  );
}
