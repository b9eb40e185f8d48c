import { logNotifications } from "#core/loggers";
import { bridgeCore } from "../bridge";
import type { LocalNotification } from "./LocalNotification";
import {
  canDisplayNotifications,
  getPendingNotifications,
  localNotificationsPlugin,
  scheduleNotifications,
} from "./localNotifications";
import { ANDROID_NOTIFICATION_ICONS, NOTIFICATION_CHANNEL } from "./scheduleLocalNotification";

type LocalNotificationsPlugin = NonNullable<ReturnType<typeof localNotificationsPlugin>>;

/**
 * Sets the fields that the phone uses (`body` and `extra`) and those that the app uses (`text` and `data`). On Android,
 * also adds the channel, the sound and the icons.
 */
function normalizeNotification(notification: LocalNotification): LocalNotification {
  const text = notification.body || notification.text || "";
  const data = notification.data ?? notification.extra;
  const extra = notification.extra ?? notification.data;
  return {
    ...(bridgeCore.getPlatform() === "android" && {
      channelId: NOTIFICATION_CHANNEL.id,
      sound: NOTIFICATION_CHANNEL.sound,
      ...ANDROID_NOTIFICATION_ICONS,
    }),
    ...notification,
    body: text,
    text,
    ...(data !== undefined && { data, extra }),
  };
}

/** Creates the same channel as `scheduleLocalNotification`, but with another description. */
async function createChannel(plugin: LocalNotificationsPlugin) {
  try {
    if (!plugin.createChannel) throw new Error("The plugin doesn't support channels");
    const description = "Scheduled reminders like dining and shorex updates";
    await plugin.createChannel({ ...NOTIFICATION_CHANNEL, description });
  } catch (error) {
    logNotifications("Failed to create scheduled notification channel", error);
    logNotifications("Scheduled notifications will use default channel (channel creation failed)");
  }
}

/**
 * Updates, adds and cancels notifications on the phone, then returns all its notifications. If one of these steps
 * fails, the others still run.
 */
export async function applyNotificationChanges(
  updates: readonly LocalNotification[],
  additions: readonly LocalNotification[],
  cancellations: readonly number[],
) {
  logNotifications("applying notification changes", { updates, additions, cancellations });
  const plugin = localNotificationsPlugin();
  if (!plugin || !(await canDisplayNotifications())) return [];
  if (bridgeCore.getPlatform() === "android") await createChannel(plugin);

  const schedule = (notifications: readonly LocalNotification[]) =>
    scheduleNotifications(plugin, notifications.map(normalizeNotification));
  const cancel = (ids: readonly number[]) => plugin.cancel({ notifications: ids.map((id) => ({ id })) });
  const change = async <Item>(
    items: readonly Item[],
    apply: (items: readonly Item[]) => Promise<unknown>,
    failure: string,
  ) => {
    try {
      if (items.length) await apply(items);
    } catch (error) {
      logNotifications(failure, error);
    }
  };
  // To update a notification, cancel it and schedule it again. Run these steps one after another: a notification that
  // is both updated and cancelled must end up cancelled.
  const updatedIds = updates.map(({ id }) => id);
  await change(updatedIds, cancel, "Cancel before update error:");
  await change(updates, schedule, "Schedule before update error:");
  await change(additions, schedule, "Schedule error:");
  await change(cancellations, cancel, "Cancel error:");
  return getPendingNotifications();
}
