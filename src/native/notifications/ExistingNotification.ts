import { logNotifications } from "#core/loggers";
import type { LocalNotification } from "./LocalNotification";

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
export interface ExistingNotification extends LocalNotification {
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
    return notification as ExistingNotification;
  });
