import { NATIVE_SETTINGS_OPTION, openNativeSettings } from "#native/openNativeSettings";
import { Divider } from "#ui/layout/boxes";
import { H3 } from "#ui/text/Typography";
import { DebugButton } from "../testHooks/panelParts";
import { DebugNotificationsProvider } from "./NotificationsDebugContext";
import { PrebookingNotificationsTable } from "./PrebookingNotificationsTable";
import { ScheduledNotificationsTable } from "./ScheduledNotificationsTable";
import { ScheduleTestNotificationButton } from "./ScheduleTestNotificationButton";

/** Lists the scheduled notifications and the ones that can be scheduled, with buttons for test notifications. */
export const NotificationsDebugPanel = () => (
  <DebugNotificationsProvider>
    <H3 margin="0">Settings</H3>
    <DebugButton onClick={() => openNativeSettings(NATIVE_SETTINGS_OPTION.NOTIFICATION_ID)}>
      Open Notifications Settings
    </DebugButton>
    <ScheduledNotificationsTable />
    <Divider />
    <PrebookingNotificationsTable />
    <Divider />
    <H3 margin="0">Notification Builder</H3>
    <ScheduleTestNotificationButton>Schedule Notification</ScheduleTestNotificationButton>
  </DebugNotificationsProvider>
);
