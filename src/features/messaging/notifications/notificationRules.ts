import { TIME_CONSTANTS } from "#core/timeConstants";
import type { ExistingNotification, NotificationData } from "#native/notifications/ExistingNotification";

const hasDataField = (name: keyof NotificationData) => (notification: ExistingNotification) =>
  notification.data?.[name] !== undefined;

const isShorexNotification = hasDataField("idTourDprt");
const isDiningNotification = hasDataField("reservationId");
const isEventNotification = hasDataField("eventId");
export const isPrebookingNotification = ({ data }: ExistingNotification) => data?.reminderType === "prebooking";

export const splitNotificationsByKind = (notifications: readonly ExistingNotification[]) => ({
  dining: notifications.filter(isDiningNotification),
  events: notifications.filter(isEventNotification),
  shorex: notifications.filter(isShorexNotification),
  prebooking: notifications.filter(isPrebookingNotification),
});

const MAX_NOTIFICATION_ID = 2147483647;

/** Creates a function that returns new ids, starting after the highest existing one. */
export function createNotificationIdGenerator(notifications: readonly ExistingNotification[]) {
  let lastId = Math.max(0, ...notifications.map(({ id }) => id));
  return () => {
    lastId = lastId >= MAX_NOTIFICATION_ID ? 1 : lastId + 1;
    return lastId;
  };
}

/**
 * Whether a notification still has to be scheduled. The ship's time is only accurate to the minute, so a notification
 * may appear up to a minute early. If it were scheduled again, the guest would see it twice.
 */
export const isUpcomingTrigger = ({ in: minutes }: { in: number }) => minutes > 1;

/** Returns the schedule for a notification that appears after the given number of minutes. */
export const buildNotificationSchedule = (minutes: number) => ({
  at: new Date(Date.now() + minutes * TIME_CONSTANTS.ONE_MINUTE_MS),
  allowWhileIdle: true,
});
