import { applyNotificationChanges } from "#native/notifications/applyNotificationChanges";
import type { LocalNotification } from "#native/notifications/LocalNotification";
import { canDisplayNotifications } from "#native/notifications/localNotifications";

/** Schedules a notification on the phone. Throws an error if the app has no permission to show notifications. */
export async function scheduleTestNotification(notification: LocalNotification) {
  if (!(await canDisplayNotifications())) throw new Error("The app has no permission to show notifications");
  await applyNotificationChanges([], [notification], []);
}
