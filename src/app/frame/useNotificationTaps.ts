import { useEffect, useRef } from "react";
import { useStore } from "react-redux";
import { logNotifications } from "#core/loggers";
import { bridgeCore } from "#native/bridge";
import { canDisplayNotifications, localNotificationsPlugin } from "#native/localNotifications";
import { removeNotificationDestination } from "#state/actions/notifications";
import type { RootState } from "#state/RootState";
import { selectAccountNotifications } from "#state/selectors/account";
import { useLinkHandler } from "#ui/hooks/useLinkHandler";
import { firstFlagOf, firstOf, type Payload } from "./payloadFields";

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

/** A tap on a notification opens the page that it is about. */
export function useNotificationTaps() {
  const { dispatch, getState } = useStore<RootState>();
  const followLink = useLinkHandler();

  const handleLocalNotificationAction = (event: TapEvent) => {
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
    const id = notification.id ?? "";
    const destination = selectAccountNotifications(getState())[id];
    if (destination) {
      dispatch(removeNotificationDestination(id));
      followLink(destination);
      return;
    }
    const ownDestination = firstOf(
      (notification.extra ?? {}) as Payload,
      "destination",
      "data.destination",
      "payload.destination",
    );
    if (ownDestination) followLink(String(ownDestination), "/");
  };
  const handler = useRef(handleLocalNotificationAction);
  handler.current = handleLocalNotificationAction;

  useEffect(() => {
    const plugin = localNotificationsPlugin();
    if (!plugin) return;
    canDisplayNotifications()
      .then((isAllowed) => {
        if (isAllowed) {
          return plugin.addListener?.("localNotificationActionPerformed", (event) => handler.current(event));
        }
        logNotifications("notifications permission not granted; skipping local notification listener registration");
      })
      .catch((error) => logNotifications("Failed to register the local notification listener", error));
  }, []);
}
