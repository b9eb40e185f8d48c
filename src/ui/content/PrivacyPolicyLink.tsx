import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { ActionLink } from "../buttons/ActionLink";
import { useLinkHandler } from "../hooks/useLinkHandler";
import { Link } from "../text/Typography";

/** Link that opens the brand's privacy policy in the in-app browser. */
export function PrivacyPolicyLink() {
  const { formatMessage } = useIntl();
  const followLink = useLinkHandler();
  return (
    <Link component={ActionLink} callback={() => followLink(formatMessage(appMessages.privacyPolicyURL))}>
      {formatMessage(appMessages.privacyPolicy, { brand: formatMessage(appMessages.brand) })}
    </Link>
  );
}
