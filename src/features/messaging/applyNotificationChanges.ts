import { logNotifications } from "#core/loggers";
import { bridgeCore } from "#native/bridge";
import type { LocalNotification } from "#native/LocalNotification";
import { canDisplayNotifications, getPendingNotifications, localNotificationsPlugin } from "#native/localNotifications";
import { ANDROID_NOTIFICATION_ICONS, NOTIFICATION_CHANNEL } from "#native/scheduleLocalNotification";

type Plugin = NonNullable<ReturnType<typeof localNotificationsPlugin>>;

export function normalizeNotification(notification: LocalNotification): LocalNotification {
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

async function createChannel(plugin: Plugin) {
  try {
    if (!plugin.createChannel) throw new Error("The plugin knows no channels");
    const description = "Scheduled reminders like dining and shorex updates";
    await plugin.createChannel({ ...NOTIFICATION_CHANNEL, description });
  } catch (error) {
    logNotifications("Failed to create scheduled notification channel", error);
    logNotifications("Scheduled notifications will use default channel (channel creation failed)");
  }
}

const toIds = (ids: readonly number[]) => ({ notifications: ids.map((id) => ({ id })) });

/** Has the phone hold other notifications than before, and gives what it then holds. What fails stops nothing else. */
export async function applyNotificationChanges(
  updates: readonly LocalNotification[],
  additions: readonly LocalNotification[],
  cancellations: readonly number[],
) {
  logNotifications("applying notification changes", { updates, additions, cancellations });
  const plugin = localNotificationsPlugin();
  if (!plugin || !(await canDisplayNotifications())) return [];
  if (bridgeCore.getPlatform() === "android") await createChannel(plugin);

  // One after another: a notification that is both updated and cancelled must end cancelled.
  const steps: [isNeeded: boolean, failure: string, step: () => Promise<unknown>][] = [
    [updates.length > 0, "Cancel before update error:", () => plugin.cancel(toIds(updates.map(({ id }) => id)))],
    [
      updates.length > 0,
      "Schedule before update error:",
      () => plugin.schedule({ notifications: updates.map(normalizeNotification) }),
    ],
    [
      additions.length > 0,
      "Schedule error:",
      () => plugin.schedule({ notifications: additions.map(normalizeNotification) }),
    ],
    [cancellations.length > 0, "Cancel error:", () => plugin.cancel(toIds(cancellations))],
  ];
  for (const [isNeeded, failure, step] of steps) {
    try {
      if (isNeeded) await step();
    } catch (error) {
      logNotifications(failure, error);
    }
  }
  return getPendingNotifications();
}
