import { logNotifications } from "#core/loggers";
import {
  fcmMessageReceivedSuccess,
  type PushMessage,
  removeNotificationDestination,
} from "#features/messaging/actions";
import { bridgeCore } from "#native/bridge";
import { selectAccountNotifications } from "#state/selectors/account";
import { followLink } from "#ui/navigation/followLink";
import type { AppStore } from "./configureAppStore";
import { firstFlagOf, firstOf, type Payload } from "./frame/payloadFields";

interface TapEvent {
  actionId?: string;
  notification?: { id?: number; extra?: unknown; data?: unknown };
}

const IOS_TAPS = ["com.apple.unnotificationdefaultactionidentifier", "default", "tap", "action", "user_tap"];
const ANDROID_TAPS = ["tap", "default", "action", "click", "clicked", "open", "open_url"];

/** Phones also report notifications that only came in while the app was open. */
export function isTapped({ actionId, notification }: TapEvent, platform: string | false) {
  const shown = (notification ?? {}) as Payload;
  const extra = (shown.extra ?? {}) as Payload;
  const wasTapped = firstFlagOf(extra, "wasTapped", "tapped", "was_tapped", "tap", "selected");
  const isOneOf = (taps: string[], ...actions: unknown[]) =>
    actions.some((action) => taps.includes(String(action).toLowerCase()));
  const actions = [
    actionId,
    firstOf(extra, "actionId", "notificationAction", "identifier"),
    firstOf(extra, "actionType", "actionIdentifier", "categoryIdentifier", "category"),
    extra.actionIdentifier,
  ];
  if (platform === "ios") return !!wasTapped || isOneOf(IOS_TAPS, ...actions);
  if (platform !== "android") return !!wasTapped;

  const isInForeground =
    firstFlagOf(extra, "foreground", "appInForeground", "inApp") ||
    isOneOf(["foreground"], firstOf(extra, "launchReason", "launch_reason", "reason"), extra.trigger) ||
    firstFlagOf(shown, "notification_foreground", "foreground", "data.foreground", "extra.notification_foreground");
  return (
    !!wasTapped ||
    (isOneOf(ANDROID_TAPS, ...actions, extra.selectedButton) && (!isInForeground || isOneOf(ANDROID_TAPS, actionId)))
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
  if (!isTapped(event, platform)) {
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
  const ownDestination = firstOf(
    (notification.extra ?? {}) as Payload,
    "destination",
    "data.destination",
    "payload.destination",
  );
  if (ownDestination) followLink(dispatch, String(ownDestination), "/");
}
