import { Link } from "react-router";
import { logoImages } from "#brand/images/logoImages";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";

/** The brand's name; it leads home. */
export function HeaderLogo() {
  const { formatMessage } = useIntl();
  const label = `${formatMessage(appMessages.brand)} ${formatMessage(appMessages.homePage)}`;
  return (
    <Link to="/" style={{ display: "flex" }}>
      <img src={logoImages.white} alt={label} style={{ width: "156px", maxHeight: "2.7em" }} />
    </Link>
  );
}
