import { logNotifications } from "#core/loggers";
import {
  fcmMessageReceivedSuccess,
  type PushMessage,
  removeNotificationDestination,
} from "#features/messaging/actions";
import { bridgeCore } from "#native/bridge";
import { selectAccountNotifications } from "#state/selectors/account";
import { followLink } from "#ui/navigation/followLink";
import type { AppStore } from "../store/configureAppStore";
import { findFirstFlag, findFirstValue, type PluginPayload } from "./payloadFields";

interface TapEvent {
  actionId?: string;
  notification?: { id?: number; extra?: unknown; data?: unknown };
}

// Plugins, and even versions of the same plugin, use different names for these fields.
const TAP_FLAG_FIELDS = ["wasTapped", "tapped", "was_tapped", "tap", "selected"];
const FOREGROUND_FLAG_FIELDS = ["foreground", "appInForeground", "inApp"];
const LAUNCH_REASON_FIELDS = ["launchReason", "launch_reason", "reason"];
const NOTIFICATION_FOREGROUND_FIELDS = [
  "notification_foreground",
  "foreground",
  "data.foreground",
  "extra.notification_foreground",
];

const IOS_TAP_ACTIONS = ["com.apple.unnotificationdefaultactionidentifier", "default", "tap", "action", "user_tap"];
const ANDROID_TAP_ACTIONS = ["tap", "default", "action", "click", "clicked", "open", "open_url"];

const includesAny = (texts: string[], values: unknown[]) =>
  values.some((value) => texts.includes(String(value).toLowerCase()));

function isAppInForeground(notification: PluginPayload, extra: PluginPayload) {
  const reasons = [findFirstValue(extra, ...LAUNCH_REASON_FIELDS), extra.trigger];
  return (
    findFirstFlag(extra, ...FOREGROUND_FLAG_FIELDS) ||
    includesAny(["foreground"], reasons) ||
    findFirstFlag(notification, ...NOTIFICATION_FOREGROUND_FIELDS)
  );
}

/**
 * Whether the guest tapped the notification. Phones also send an event when a notification arrives while the app is
 * open.
 */
export function isNotificationTapped({ actionId, notification = {} }: TapEvent, platform: string | false) {
  const extra = (notification.extra ?? {}) as PluginPayload;
  if (findFirstFlag(extra, ...TAP_FLAG_FIELDS)) return true;

  const actions = [
    actionId,
    findFirstValue(extra, "actionId", "notificationAction", "identifier"),
    findFirstValue(extra, "actionType", "actionIdentifier", "categoryIdentifier", "category"),
    extra.actionIdentifier,
  ];
  if (platform === "ios") return includesAny(IOS_TAP_ACTIONS, actions);
  if (platform !== "android" || !includesAny(ANDROID_TAP_ACTIONS, [...actions, extra.selectedButton])) return false;
  // If the app is open, Android also sends the notification's own action when the notification arrives. So in that
  // case, only `actionId` proves a tap.
  return !isAppInForeground(notification as PluginPayload, extra) || includesAny(ANDROID_TAP_ACTIONS, [actionId]);
}

/** Opens the page that a tapped notification links to. */
export function handleLocalNotificationAction(event: TapEvent, { dispatch, getState }: AppStore) {
  const { notification } = event;
  if (!notification) {
    logNotifications("local notification action missing notification payload");
    return;
  }
  const platform = bridgeCore.getPlatform();
  if (!isNotificationTapped(event, platform)) {
    logNotifications("ignoring local notification action", { ...event, platform });
    return;
  }
  logNotifications("notification clicked");
  // The app may have created this notification for a push message, so report the tap as a tap on that message.
  const data = (notification.extra ?? notification.data ?? {}) as PushMessage["data"];
  dispatch(fcmMessageReceivedSuccess({ data, tap: "local", messageType: "notification" }));

  const id = notification.id ?? "";
  const destination = selectAccountNotifications(getState())[id];
  if (destination) {
    dispatch(removeNotificationDestination(id));
    followLink(dispatch, destination);
    return;
  }
  const payloadDestination = findFirstValue(
    (notification.extra ?? {}) as PluginPayload,
    "destination",
    "data.destination",
    "payload.destination",
  );
  if (payloadDestination) followLink(dispatch, String(payloadDestination), "/");
}
