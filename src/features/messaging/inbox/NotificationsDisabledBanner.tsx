import styled from "@emotion/styled";
import { useEffect, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { getDiagnosticPlugin } from "#native/diagnosticPlugin";
import { openNativeSettings } from "#native/openNativeSettings";
import { inboxActions } from "#state/actions/inbox";
import type { RootState } from "#state/RootState";
import { Button } from "#ui/buttons/Button";
import { CloseButton } from "#ui/overlays/CloseButton";
import { Body2, H5 } from "#ui/text/Typography";

const INBOX_BANNER_SNOOZE_MS = 48 * TIME_CONSTANTS.ONE_HOUR_MS;

const AUTHORIZED_STATUSES: unknown[] = ["authorized", "provisional", "ephemeral"];

/** Returns whether notifications are allowed. Defaults to true until the phone has reported its status. */
function useNotificationsEnabled() {
  const [areNotificationsEnabled, setAreNotificationsEnabled] = useState(true);
  useEffect(() => {
    let isMounted = true;
    const readStatus = async () => {
      const registration = await getDiagnosticPlugin()?.isRegisteredForRemoteNotifications?.();
      if (!isMounted || !registration) return;
      const { isRegisteredForRemoteNotifications, authorizationStatus } = registration;
      setAreNotificationsEnabled(
        !!isRegisteredForRemoteNotifications || AUTHORIZED_STATUSES.includes(authorizationStatus),
      );
    };
    const refreshStatus = () =>
      readStatus().catch((error) => console.error("Error checking notification status:", error));
    refreshStatus();
    // The guest may have changed the permission in the phone's settings.
    document.addEventListener("resume", refreshStatus);
    return () => {
      isMounted = false;
      document.removeEventListener("resume", refreshStatus);
    };
  }, []);
  return areNotificationsEnabled;
}

/** Banner that asks the guest to allow notifications. After the guest closes it, it stays hidden for two days. */
export function NotificationsDisabledBanner() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const areNotificationsEnabled = useNotificationsEnabled();
  const closedTime = useSelector((state: RootState) => state.app.inbox.notificationsDisableTime);
  if (areNotificationsEnabled || (closedTime && Date.now() - closedTime <= INBOX_BANNER_SNOOZE_MS)) return null;
  return (
    <BannerBox>
      <H5 component="h2" margin="0">
        {formatMessage(appMessages.pushNotificationsDisabled)}
      </H5>
      <Close
        label={formatMessage(appMessages.close)}
        onClick={() => dispatch(inboxActions.notificationActions.bannerClosedTime(Date.now()))}
      />
      <Body2>{formatMessage(appMessages.enableNotifications)}</Body2>
      <Button kind="PRIMARY_CTA" type="button" onClick={() => openNativeSettings("SETTINGS")}>
        {formatMessage(appMessages.goToSettings)}
      </Button>
    </BannerBox>
  );
}

const BannerBox = styled.div({
  position: "relative",
  boxSizing: "border-box",
  display: "grid",
  gap: "0.75rem",
  justifyItems: "center",
  width: "100%",
  maxWidth: "400px",
  margin: "0 auto",
  padding: "1rem",
  borderRadius: "4px",
  background: brandTheme.lighterGray,
  "& > h2": { justifySelf: "start", paddingRight: "2.5rem" },
});

const Close = styled(CloseButton)({ position: "absolute", top: "4px", right: "4px" });
