import styled from "@emotion/styled";
import type { ComponentProps } from "react";
import appleDownload from "#brand/images/appleDownload.svg?no-inline";
import googleDownload from "#brand/images/googleDownload.svg?no-inline";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { deviceDetect } from "#core/deviceDetect";
import { settings } from "#core/settings";
import { openInAppBrowserUrl } from "#native/openInAppBrowserUrl";
import { getClickableProps } from "../buttons/getClickableProps";
import { focusRing } from "../styles/focusRing";
import { CenteredImage } from "./CenteredImage";

interface Props extends ComponentProps<typeof CenteredImage> {
  /** Whether to show the badge for Android. By default, the badge matches the device. */
  isGoogle?: boolean;
}

/** Badge in the web app that links to the app store. */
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
      {...getClickableProps(() => openInAppBrowserUrl(settings.APP_DOWNLOAD_URL))}
      {...attributes}
    />
  );
}

const Badge = styled(CenteredImage)({ cursor: "pointer", ...focusRing });
