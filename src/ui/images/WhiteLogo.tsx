import { logoImages } from "#brand/images/logoImages";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";

/**
 * White logo for the header. In high-contrast mode, the header's background may also be white, so the logo keeps its
 * own background.
 */
export function WhiteLogo() {
  const { formatMessage } = useIntl();
  const label = `${formatMessage(appMessages.brand)} ${formatMessage(appMessages.homePage)}`;
  const backgroundStyle = { background: brandTheme.headerBackground, forcedColorAdjust: "none" } as const;
  return <img src={logoImages.white} alt={label} style={{ width: "156px", maxHeight: "2.7em", ...backgroundStyle }} />;
}
