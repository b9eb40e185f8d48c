import { logNotifications } from "#core/loggers";
import { bridgeCore } from "../bridge";
import type { LocalNotification } from "./LocalNotification";
import { localNotificationsPlugin, scheduleNotifications } from "./localNotifications";

/** Android channel of the app's notifications. */
export const NOTIFICATION_CHANNEL = {
  id: "vexlo-notifications",
  name: "Helmsight notifications",
  description: "App notifications such as dining and shorex updates",
  importance: 5,
  sound: "default",
  visibility: 1,
};
export const ANDROID_NOTIFICATION_ICONS = { icon: "res://icon.png", smallIcon: "res://action_bar_icon.png" };

let hasTriedCreatingChannel = false;

/** Creates the channel that Android requires for notifications. Tries this only once per session. */
async function createChannel(plugin: NonNullable<ReturnType<typeof localNotificationsPlugin>>) {
  if (hasTriedCreatingChannel) return;
  hasTriedCreatingChannel = true;
  try {
    await plugin.createChannel?.(NOTIFICATION_CHANNEL);
    logNotifications("created vexlo-notifications channel");
  } catch (error) {
    logNotifications("Failed to create notification channel", error);
  }
}

/** Shows a notification, immediately or at its scheduled time. Never rejects, so callers don't need to wait for it. */
export async function scheduleLocalNotification(notification: LocalNotification & { payload?: unknown }) {
  const plugin = localNotificationsPlugin();
  if (!plugin) return;
  const isAndroid = bridgeCore.getPlatform() === "android";
  if (isAndroid) await createChannel(plugin);

  const text = notification.body || notification.text || "";
  const payload = notification.extra ?? notification.data ?? notification.payload;
  const preparedNotification = {
    ...notification,
    ...ANDROID_NOTIFICATION_ICONS,
    body: text,
    text,
    ...(isAndroid && { channelId: notification.channelId ?? NOTIFICATION_CHANNEL.id }),
    ...(payload !== undefined && { extra: payload, data: payload }),
  };
  try {
    await scheduleNotifications(plugin, [preparedNotification]);
    logNotifications("Notification scheduled successfully");
  } catch (error) {
    logNotifications("Failed to schedule notification:", error);
  }
}
