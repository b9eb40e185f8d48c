import { createAction } from "@reduxjs/toolkit";
import { ACTION_TYPES } from "#core/actionTypes";
import type { LocalNotification } from "#native/notifications/LocalNotification";
import type { ForceOption } from "#state/actions/ForceOption";
import { createFlatAction, toErrorPayload } from "#state/createFlatAction";

interface PushMessageText {
  title?: string;
  body?: string;
}

/** Push message from the phone's push plugin, or a notification that the guest has tapped. */
export interface PushMessage extends PushMessageText {
  id?: string | number;
  /** Set if the guest tapped the notification: "local" for the app's own notifications, or e.g. "foreground". */
  tap?: string;
  /** Custom fields set by the sender. On some phones, this is a JSON string. */
  data?: Record<string, unknown> | string;
  messageType?: string;
  destination?: string;
  text?: string;
  image?: string;
  notification?: PushMessageText;
  /** Set by iOS if it has already shown the message. */
  aps?: { alert?: PushMessageText };
  [field: string]: unknown;
}

export const fcmCheckSubscriptions = createFlatAction(ACTION_TYPES.FCM_CHECK_SUBSCRIPTIONS);
export const fcmMessageReceivedSuccess = createFlatAction(
  ACTION_TYPES.FCM_MESSAGE_RECEIVED_SUCCESS,
  (message: PushMessage) => ({ message }),
);
export const fcmMessageReceivedFailure = createFlatAction(ACTION_TYPES.FCM_MESSAGE_RECEIVED_FAILURE, toErrorPayload);

export const addNotificationsDestination = createFlatAction(
  ACTION_TYPES.ADD_NOTIFICATIONS_DESTINATION,
  (notifications: LocalNotification[]) => ({ notifications }),
);
export const removeNotificationDestination = createFlatAction(
  ACTION_TYPES.REMOVE_NOTIFICATION_DESTINATION,
  (id: string | number) => ({ id }),
);

/** Dispatched when the guest opens a push message from the marketing service. */
export const iterableTrackPushOpen = createAction<{ campaignId?: number; templateId?: unknown; messageId?: string }>(
  ACTION_TYPES.ITERABLE_TRACK_PUSH_OPEN,
);

export const refreshPrebookingNotifications = createAction<ForceOption>("prebookingNotifications/refreshNotifications");
export const refreshPrebookingNotificationsFailure = createAction<unknown>(
  "prebookingNotifications/refreshNotificationsFailure",
);
