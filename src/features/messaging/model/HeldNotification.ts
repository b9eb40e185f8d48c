import { logNotifications } from "#core/loggers";
import { TIME_CONSTANTS } from "#core/timeConstants";
import type { LocalNotification } from "#native/LocalNotification";

type Id = string | number;

/** What the app writes into its notifications, and by which it knows them again. */
export interface NotificationData {
  /** A route or web address. */
  destination?: string;
  /** When it is shown, on the ship's clock. */
  notifyTime?: string;
  reminderType?: "shorex" | "diningDaily" | "prebooking";
  /** An excursion's departure. */
  idTourDprt?: Id;
  reservationId?: Id;
  eventId?: Id;
  [field: string]: unknown;
}

/** A notification that waits on the phone, or stands in its list of those that were shown. */
export interface HeldNotification extends LocalNotification {
  data?: NotificationData;
}

/** Some phones hand the record back as the text that they have stored. */
export const parseNotificationData = (notifications: readonly LocalNotification[] = []) =>
  notifications.map((notification) => {
    try {
      const { data } = notification;
      if (typeof data === "string") return { ...notification, data: JSON.parse(data) as NotificationData };
    } catch (error) {
      logNotifications("Unreadable notification data", notification, error);
    }
    return notification as HeldNotification;
  });

const hasData = (name: keyof NotificationData) => (notification: HeldNotification) =>
  notification.data?.[name] !== undefined;

export const isShorexNotification = hasData("idTourDprt");
export const isDiningNotification = hasData("reservationId");
export const isEventNotification = hasData("eventId");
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
