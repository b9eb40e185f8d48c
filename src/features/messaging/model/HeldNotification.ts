import { TIME_CONSTANTS } from "#core/timeConstants";
import type { HeldNotification, NotificationData } from "#native/HeldNotification";

const hasData = (name: keyof NotificationData) => (notification: HeldNotification) =>
  notification.data?.[name] !== undefined;

const isShorexNotification = hasData("idTourDprt");
const isDiningNotification = hasData("reservationId");
const isEventNotification = hasData("eventId");
export const isPrebookingNotification = ({ data }: HeldNotification) => data?.reminderType === "prebooking";

export const splitNotificationsByKind = (notifications: readonly HeldNotification[]) => ({
  dining: notifications.filter(isDiningNotification),
  events: notifications.filter(isEventNotification),
  shorex: notifications.filter(isShorexNotification),
  prebooking: notifications.filter(isPrebookingNotification),
});

const MAX_ID = 2147483647;

/** Gives the ids that follow the highest one on the phone. */
export function createIdCounter(notifications: readonly HeldNotification[]) {
  let lastId = Math.max(0, ...notifications.map(({ id }) => id));
  return () => {
    lastId = lastId >= MAX_ID ? 1 : lastId + 1;
    return lastId;
  };
}

/**
 * The ship's clock steps in minutes, so a notification may come up to a minute before its time. Then it isn't scheduled
 * again: the guest who has just tapped it would see it a second time.
 */
export const isStillToCome = ({ in: minutes }: { in: number }) => minutes > 1;

/** So many minutes from now, on the phone's own clock. */
export const scheduleIn = (minutes: number) => ({
  at: new Date(Date.now() + minutes * TIME_CONSTANTS.ONE_MINUTE_MS),
  allowWhileIdle: true,
});
