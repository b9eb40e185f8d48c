import { logoImages } from "#brand/images/logoImages";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";

/**
 * White logo for the header. It keeps its own background in high-contrast mode, where the header's may be white, too.
 */
export function WhiteLogo() {
  const { formatMessage } = useIntl();
  const label = `${formatMessage(appMessages.brand)} ${formatMessage(appMessages.homePage)}`;
  const backgroundStyle = { background: brandTheme.headerBackground, forcedColorAdjust: "none" } as const;
  return <img src={logoImages.white} alt={label} style={{ width: "156px", maxHeight: "2.7em", ...backgroundStyle }} />;
}
