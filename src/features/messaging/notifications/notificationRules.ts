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

/** Gives the ids that follow the highest one on the phone. */
export function createNotificationIdGenerator(notifications: readonly ExistingNotification[]) {
  let lastId = Math.max(0, ...notifications.map(({ id }) => id));
  return () => {
    lastId = lastId >= MAX_NOTIFICATION_ID ? 1 : lastId + 1;
    return lastId;
  };
}

/**
 * The ship's clock steps in minutes, so a notification may come up to a minute before its time. Then it isn't scheduled
 * again: the guest who has just tapped it would see it a second time.
 */
export const isUpcomingTrigger = ({ in: minutes }: { in: number }) => minutes > 1;

/** So many minutes from now, on the phone's own clock. */
export const buildNotificationSchedule = (minutes: number) => ({
  at: new Date(Date.now() + minutes * TIME_CONSTANTS.ONE_MINUTE_MS),
  allowWhileIdle: true,
});
