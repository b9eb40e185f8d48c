import styled from "@emotion/styled";
import type { ComponentProps } from "react";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { deviceDetect } from "#core/deviceDetect";
import { settings } from "#core/settings";
import { openInAppBrowserUrl } from "#native/openInAppBrowserUrl";
import { focusRing } from "../buttons/focusRing";
import { pressProps } from "../buttons/pressProps";
import { CenteredImage } from "./CenteredImage";

interface Props extends ComponentProps<typeof CenteredImage> {
  /** Unless given, as the device is. */
  isGoogle?: boolean;
}

const drawBadge = (line: string, store: string) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 135 40" fill="#fff" font-family="sans-serif">
<rect width="135" height="40" rx="6" fill="#000"/>
<path d="M19 10v13m-5-5 5 5 5-5M12 29h14" fill="none" stroke="#fff" stroke-width="2.2" stroke-linecap="round" stroke-linejoin="round"/>
<text x="36" y="15" font-size="8">${line}</text><text x="36" y="30" font-size="15" font-weight="600">${store}</text></svg>`,
  )}`;

const appleDownload = drawBadge("Download on the", "App Store");
const googleDownload = drawBadge("Get it on", "Google Play");

const Badge = styled(CenteredImage)({ cursor: "pointer", ...focusRing });

/** Leads from the web app to the app of the phone. */
export function AppStoreBadge({ isGoogle = deviceDetect().isAndroid, ...attributes }: Props) {
  const { formatMessage } = useIntl();
  const label = formatMessage(isGoogle ? appMessages.downloadAppGoogle : appMessages.downloadAppApple, {
    appName: formatMessage(appMessages.appName),
  });
  return (
    <Badge
      src={isGoogle ? googleDownload : appleDownload}
      alt={label}
      title={label}
      width="120px"
      role="button"
      {...pressProps(() => openInAppBrowserUrl(settings.APP_DOWNLOAD_URL))}
      {...attributes}
    />
  );
}
