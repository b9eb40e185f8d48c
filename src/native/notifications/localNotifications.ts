import { logApp, logNotifications } from "#core/loggers";
import { bridgeCore, callPlugin, getPlugin, type ListenerHandle } from "../bridge";
import type { LocalNotification } from "./LocalNotification";

interface NotificationIds {
  notifications: { id: number }[];
}

interface LocalNotificationsPlugin {
  checkPermissions?(): Promise<{ display: string }>;
  /** Android only. */
  checkExactNotificationSetting?(): Promise<{ exact_alarm: string }>;
  createChannel?(channel: Record<string, unknown>): Promise<void>;
  schedule(options: { notifications: LocalNotification[] }): Promise<unknown>;
  cancel(ids: NotificationIds): Promise<void>;
  getPending(): Promise<{ notifications?: LocalNotification[] }>;
  getDeliveredNotifications(): Promise<{ notifications?: LocalNotification[] }>;
  removeDeliveredNotifications(ids: NotificationIds): Promise<void>;
  removeAllDeliveredNotifications(): Promise<void>;
  addListener?(
    event: "localNotificationActionPerformed",
    listener: (event: { notification?: LocalNotification }) => void,
  ): Promise<ListenerHandle> | ListenerHandle;
}

/** Returns the plugin for local notifications, or undefined in a browser. */
export const localNotificationsPlugin = () => getPlugin<LocalNotificationsPlugin>("LocalNotifications");

/**
 * Schedules notifications. If a notification has no title, iOS rejects it and all notifications after it in the list,
 * so this sets an empty title. If the guest hasn't allowed exact notifications, Android opens its settings for each of
 * them, so this checks the permission first.
 */
export async function scheduleNotifications(
  plugin: LocalNotificationsPlugin,
  notifications: readonly LocalNotification[],
) {
  // If this check fails, `callPlugin` returns false, and the notifications keep their own `isExactNotification`.
  const setting =
    bridgeCore.getPlatform() === "android" &&
    (await callPlugin("LocalNotifications", () => plugin.checkExactNotificationSetting?.()));
  return plugin.schedule({
    notifications: notifications.map((notification) => ({
      ...notification,
      title: notification.title ?? "",
      ...(setting && { isExactNotification: setting.exact_alarm === "granted" }),
    })),
  });
}

export async function canDisplayNotifications() {
  const permissions = await callPlugin("LocalNotifications", (plugin: LocalNotificationsPlugin) =>
    plugin.checkPermissions?.(),
  );
  return !!permissions && permissions.display === "granted";
}

/**
 * Returns the notifications that were shown, followed by the scheduled ones. Restores the `data` of each. Never
 * rejects.
 */
export async function getLocalNotifications(): Promise<LocalNotification[]> {
  const plugin = localNotificationsPlugin();
  if (!plugin) return [];
  try {
    const delivered = await plugin.getDeliveredNotifications();
    const pending = await plugin.getPending();
    const notifications = [...(delivered.notifications ?? []), ...(pending.notifications ?? [])];
    return notifications.map((notification) => ({ ...notification, data: notification.extra }));
  } catch (error) {
    logApp("Notification fetch error:", error);
    return [];
  }
}

/**
 * Returns the scheduled notifications, and also those that were already shown and are still in the phone's list.
 * Returns an empty list if the guest hasn't allowed notifications.
 */
export const getPendingNotifications = async () => ((await canDisplayNotifications()) ? getLocalNotifications() : []);

const toNotificationIds = (ids: number | number[]): NotificationIds => ({
  notifications: [ids].flat().map((id) => ({ id })),
});

/** Runs an action on the phone's notifications. Callers don't wait for it, and errors are only logged. */
async function runNotificationAction(failure: string, task: (plugin: LocalNotificationsPlugin) => Promise<unknown>) {
  const plugin = localNotificationsPlugin();
  try {
    if (plugin) await task(plugin);
  } catch (error) {
    logApp(failure, error);
  }
}

/** Cancels notifications that haven't been shown yet. */
export function cancelLocalNotification(ids?: number | number[]) {
  logNotifications("cancelling notification", ids);
  if (ids !== undefined)
    runNotificationAction("Failed to clear notifications:", (plugin) => plugin.cancel(toNotificationIds(ids)));
}

/**
 * Cancels all scheduled notifications. Also clears the phone's notification list, including push messages so that the
 * next guest can't read the previous guest's messages.
 */
export async function cancelAllLocalNotifications() {
  logNotifications("cancelling all notifications");
  await runNotificationAction("Failed to clear all notifications:", async (plugin) => {
    const ids = toNotificationIds((await getLocalNotifications()).map(({ id }) => id));
    await plugin.removeAllDeliveredNotifications();
    await plugin.cancel(ids);
  });
}

/** Removes notifications that were already shown from the phone's notification list. */
export function clearLocalNotification(ids?: number | number[]) {
  logNotifications("clearing notification", ids);
  if (ids === undefined) return;
  runNotificationAction("Failed to clear notifications:", (plugin) =>
    plugin.removeDeliveredNotifications(toNotificationIds(ids)),
  );
}

export function clearAllLocalNotifications() {
  logNotifications("clearing all notifications");
  runNotificationAction("Failed to clear all notifications:", (plugin) => plugin.removeAllDeliveredNotifications());
}
