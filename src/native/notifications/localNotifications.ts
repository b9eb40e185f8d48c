import { logApp, logNotifications } from "#core/loggers";
import { bridgeCore, callPlugin, getPlugin, type ListenerHandle } from "../bridge";
import type { LocalNotification } from "./LocalNotification";

interface NotificationIds {
  notifications: { id: number }[];
}

interface LocalNotificationsPlugin {
  checkPermissions?(): Promise<{ display: string }>;
  /** Android only */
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

/** The notifications that the phone itself shows; nothing in a browser. */
export const localNotificationsPlugin = () => getPlugin<LocalNotificationsPlugin>("LocalNotifications");

/**
 * An iPhone refuses one without a title, and with it all that stand behind it in the list. Android opens its settings each
 * time that an exact one is asked for where the guest hasn't allowed them.
 */
export async function scheduleNotifications(
  plugin: LocalNotificationsPlugin,
  notifications: readonly LocalNotification[],
) {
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

/** What the phone has shown, then what it will show, each with its `data` again. Never fails. */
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

/** The same, and nothing when the guest doesn't allow the app to notify. */
export const getPendingNotifications = async () => ((await canDisplayNotifications()) ? getLocalNotifications() : []);

const toNotificationIds = (ids: number | number[]): NotificationIds => ({
  notifications: [ids].flat().map((id) => ({ id })),
});

/** Nobody waits for these: the phone does them in its time, and a failure is only logged. */
async function runNotificationAction(failure: string, task: (plugin: LocalNotificationsPlugin) => Promise<unknown>) {
  const plugin = localNotificationsPlugin();
  try {
    if (plugin) await task(plugin);
  } catch (error) {
    logApp(failure, error);
  }
}

/** Takes back notifications that the phone hasn't shown yet. */
export function cancelLocalNotification(ids?: number | number[]) {
  logNotifications("cancelling notification", ids);
  if (ids !== undefined)
    runNotificationAction("Failed to clear notifications:", (plugin) => plugin.cancel(toNotificationIds(ids)));
}

/** Also empties the phone's list of what was shown, push messages too: it would tell the next guest about the former one. */
export async function cancelAllLocalNotifications() {
  logNotifications("cancelling all notifications");
  await runNotificationAction("Failed to clear all notifications:", async (plugin) => {
    const ids = toNotificationIds((await getLocalNotifications()).map(({ id }) => id));
    await plugin.removeAllDeliveredNotifications();
    await plugin.cancel(ids);
  });
}

/** Removes shown notifications from the phone's list. */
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
