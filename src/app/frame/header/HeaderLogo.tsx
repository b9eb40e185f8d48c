import styled from "@emotion/styled";
import { useIntl } from "react-intl";
import { Link } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";

/** The brand's name in its own letters; it leads home. */
export function HeaderLogo() {
  const { formatMessage } = useIntl();
  const brand = formatMessage(appMessages.brand);
  return (
    <HomeLink to="/" aria-label={`${brand} ${formatMessage(appMessages.homePage)}`}>
      {brand}
    </HomeLink>
  );
}

const HomeLink = styled(Link)({
  maxWidth: "156px",
  color: brandTheme.systemColors.white,
  fontFamily: brandTheme.typography.boldFontFamily,
  fontSize: "1.6rem",
  lineHeight: "2.7rem",
  letterSpacing: "0.04em",
  textDecoration: "none",
  textTransform: "none",
});
