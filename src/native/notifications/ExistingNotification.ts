import { logNotifications } from "#core/loggers";
import type { LocalNotification } from "./LocalNotification";

type Id = string | number;

/** Data that the app adds to its notifications, to recognize them later. */
export interface NotificationData {
  /** Route or URL that opens when the guest taps the notification. */
  destination?: string;
  /** When the notification is shown, in ship time. */
  notifyTime?: string;
  reminderType?: "shorex" | "diningDaily" | "prebooking";
  /** Id of an excursion's departure. */
  idTourDprt?: Id;
  reservationId?: Id;
  eventId?: Id;
  [field: string]: unknown;
}

/** Notification that is scheduled, or that was shown and is still in the phone's notification list. */
export interface ExistingNotification extends LocalNotification {
  data?: NotificationData;
}

/** Some phones return a notification's data as a JSON string, so parse it. */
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
