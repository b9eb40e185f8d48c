import { logoImages } from "#brand/images/logoImages";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";

/** The brand's name for a bar in the header's colour. In a guest's own colours it brings its ground along. */
export function WhiteLogo() {
  const { formatMessage } = useIntl();
  const label = `${formatMessage(appMessages.brand)} ${formatMessage(appMessages.homePage)}`;
  const backgroundStyle = { background: brandTheme.headerBackground, forcedColorAdjust: "none" } as const;
  return <img src={logoImages.white} alt={label} style={{ width: "156px", maxHeight: "2.7em", ...backgroundStyle }} />;
}
