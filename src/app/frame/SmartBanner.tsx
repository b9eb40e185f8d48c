import styled from "@emotion/styled";
import { useState } from "react";
import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { deviceDetect } from "#core/deviceDetect";
import { LocalStore } from "#core/LocalStore";
import { FLEET_CODE, settings } from "#core/settings";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { openInAppBrowserUrl } from "#native/openInAppBrowserUrl";
import { selectShowSmartBanner } from "#state/selectors/app";

const HIDDEN_UNTIL_KEY = "smartBannerHiddenUntil";

/** Banner in phone browsers that links to the native app. If the guest closes it, it stays hidden for a day. */
export function SmartBanner() {
  const { formatMessage } = useIntl();
  const isBannerEnabled = useSelector(selectShowSmartBanner);
  const { isIOS, isAndroid } = deviceDetect();
  const [isHidden, setIsHidden] = useState(() => Number(LocalStore.read(HIDDEN_UNTIL_KEY)) > Date.now());
  if (!isBannerEnabled || isHidden || !(isIOS || isAndroid)) return null;

  const hide = () => {
    LocalStore.write(HIDDEN_UNTIL_KEY, Date.now() + 24 * TIME_CONSTANTS.ONE_HOUR_MS);
    setIsHidden(true);
  };
  const openDownloadPage = () => {
    hide();
    openInAppBrowserUrl(settings.APP_DOWNLOAD_URL);
  };
  const title = formatMessage(appMessages.smartBannerTitle);
  return (
    <Bar aria-label={title}>
      <Button type="button" aria-label={formatMessage(appMessages.close)} onClick={hide}>
        ×
      </Button>
      <img src={`/manifests/${FLEET_CODE}/icon-180.png`} alt="" width="48" height="48" />
      <TextColumn>
        <strong>{title}</strong>
        <span>{formatMessage(appMessages.smartBannerAuthor)}</span>
        <span>
          {formatMessage(appMessages.smartBannerStorePrice)} – {formatMessage(appMessages.smartBannerStoreText)}
        </span>
      </TextColumn>
      <Button type="button" onClick={openDownloadPage}>
        {formatMessage(appMessages.smartBannerButtonText)}
      </Button>
    </Bar>
  );
}

const Bar = styled.aside({
  display: "flex",
  flexShrink: 0,
  alignItems: "center",
  gap: "0.6rem",
  padding: "0.6rem 0.8rem",
  background: brandTheme.systemColors.white,
  color: brandTheme.primary,
  borderBottom: `1px solid ${brandTheme.dividerColor}`,
  "& img": { borderRadius: "10px" },
});

const TextColumn = styled.div({ display: "flex", flex: 1, flexDirection: "column", minWidth: 0, fontSize: "0.8rem" });

const Button = styled.button({
  minWidth: "36px",
  minHeight: "44px",
  border: 0,
  background: "none",
  color: brandTheme.primary,
  font: "inherit",
  fontWeight: 600,
  cursor: "pointer",
});
