/*
 * Lists the notifications held by the debug context and lets a tester fire one again. Each row
 * takes its extra columns from the notification's data and folds the date fields into one text.
 * The buttons pass their work back to the context: one syncs the list, and the one in a row
 * schedules a copy of that notification with new timing.
 */
import { parseDateUtc, parseIsoUtc } from "#core/time";
import type { ExistingNotification, NotificationData } from "#native/notifications/ExistingNotification";
import { BorderedTable } from "#ui/lists/BorderedTable";
import { H3 } from "#ui/text/Typography";
import { DebugButton, HorizontalOverflow } from "../testHooks/panelParts";
import { useNotificationsDebug } from "./NotificationsDebugContext";
import { getTestNotificationTiming } from "./testNotification";

interface NotificationPayload extends NotificationData {
  trigger?: { in: number; unit: string };
  date?: string;
  time?: string;
  days?: number;
}

/**
 * A notifyTime wins over the separate fields. Otherwise date and time are joined and moved on by
 * days: 20250310, 14:30 and 2 give "Mar 12, 2025, 2:30 PM". If all are absent, the joined text
 * does not parse and the cell stays empty.
 */
function formatNotificationTime({ notifyTime, date, time, days = 0 }: NotificationPayload) {
  const notifyAt = notifyTime
    ? parseIsoUtc(notifyTime)
    : parseDateUtc(`${date}-${time}`, "yyyyMMdd-HH:mm").plus({ days });
  return notifyAt.isValid ? notifyAt.toFormat("MMM d, yyyy, h:mm a") : "";
}

export function ScheduledNotificationsTable() {
  const { notifications, scheduleNotification, syncNotifications } = useNotificationsDebug();
  const scheduleAgain = (notification: ExistingNotification) => {
    // The new timing must come after the spread, or the copy would keep its old schedule. The id
    // stays the same.
    const { schedule, trigger } = getTestNotificationTiming(1);
    void scheduleNotification({ ...notification, schedule, trigger });
  };
  return (
    <>
      <H3 margin="0">Scheduled Notifications</H3>
      <HorizontalOverflow>
        <BorderedTable>
          <thead>
            <tr>
              <th>Id</th>
              <th>Message</th>
              <th>Trigger In</th>
              <th>Datetime</th>
              <th>Destination</th>
              <th>
                <DebugButton onClick={syncNotifications}>Sync Notifications</DebugButton>
              </th>
            </tr>
          </thead>
          <tbody>
            {notifications.map((notification) => {
              // A notification without data still gets a row, with its trigger, datetime and
              // destination cells blank.
              const payload: NotificationPayload = notification.data ?? {};
              return (
                <tr key={notification.id}>
                  <td>{notification.id}</td>
                  <td>{notification.body}</td>
                  <td>{payload.trigger && `${payload.trigger.in} ${payload.trigger.unit}`}</td>
                  <td>{formatNotificationTime(payload)}</td>
                  <td>{payload.destination}</td>
                  <td>
                    <DebugButton onClick={() => scheduleAgain(notification)}>Test</DebugButton>
                  </td>
                </tr>
              );
            })}
            {notifications.length === 0 && (
              <tr>
                <td colSpan={6}>No notifications set</td>
              </tr>
            )}
          </tbody>
        </BorderedTable>
      </HorizontalOverflow>
    </>
  );
}
