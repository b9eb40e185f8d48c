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

const IOS_TAP_ACTIONS = ["com.apple.unnotificationdefaultactionidentifier", "default", "tap", "action", "user_tap"];
const ANDROID_TAP_ACTIONS = ["tap", "default", "action", "click", "clicked", "open", "open_url"];

/** Phones also report notifications that only came in while the app was open. */
export function isNotificationTapped({ actionId, notification }: TapEvent, platform: string | false) {
  const notificationPayload = (notification ?? {}) as PluginPayload;
  const extra = (notificationPayload.extra ?? {}) as PluginPayload;
  const wasTapped = findFirstFlag(extra, "wasTapped", "tapped", "was_tapped", "tap", "selected");
  const includesAny = (taps: string[], ...actions: unknown[]) =>
    actions.some((action) => taps.includes(String(action).toLowerCase()));
  const actions = [
    actionId,
    findFirstValue(extra, "actionId", "notificationAction", "identifier"),
    findFirstValue(extra, "actionType", "actionIdentifier", "categoryIdentifier", "category"),
    extra.actionIdentifier,
  ];
  if (platform === "ios") return !!wasTapped || includesAny(IOS_TAP_ACTIONS, ...actions);
  if (platform !== "android") return !!wasTapped;

  const isInForeground =
    findFirstFlag(extra, "foreground", "appInForeground", "inApp") ||
    includesAny(["foreground"], findFirstValue(extra, "launchReason", "launch_reason", "reason"), extra.trigger) ||
    findFirstFlag(
      notificationPayload,
      "notification_foreground",
      "foreground",
      "data.foreground",
      "extra.notification_foreground",
    );
  return (
    !!wasTapped ||
    (includesAny(ANDROID_TAP_ACTIONS, ...actions, extra.selectedButton) &&
      (!isInForeground || includesAny(ANDROID_TAP_ACTIONS, actionId)))
  );
}

/** Opens the page that a tapped notification is about. */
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
  // It may have been made from a push message, whose sender wants to know.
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
