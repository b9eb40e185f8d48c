import { applyNotificationChanges } from "#native/notifications/applyNotificationChanges";
import type { LocalNotification } from "#native/notifications/LocalNotification";
import { canDisplayNotifications } from "#native/notifications/localNotifications";

/** Fails where the phone won't show it. */
export async function scheduleTestNotification(notification: LocalNotification) {
  if (!(await canDisplayNotifications())) throw new Error("The phone doesn't show the app's notifications");
  await applyNotificationChanges([], [notification], []);
}
