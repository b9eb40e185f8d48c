import { createAction } from "@reduxjs/toolkit";
import { ACTION_TYPES } from "#core/actionTypes";
import type { LocalNotification } from "#native/notifications/LocalNotification";
import type { ForceOption } from "#state/actions/ForceOption";
import { createFlatAction, toErrorPayload } from "#state/createFlatAction";

interface PushMessageText {
  title?: string;
  body?: string;
}

/** A push message as the phone hands it over, or a tapped notification. */
export interface PushMessage extends PushMessageText {
  id?: string | number;
  /** "foreground" when the guest tapped it, "local" when it was a notification of the app itself. */
  tap?: string;
  /** The sender's own fields, on some phones as JSON. */
  data?: Record<string, unknown> | string;
  messageType?: string;
  destination?: string;
  text?: string;
  image?: string;
  notification?: PushMessageText;
  /** What an iPhone shows by itself. */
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

/** The guest opened a message of the marketing service. */
export const iterableTrackPushOpen = createAction<{ campaignId?: number; templateId?: unknown; messageId?: string }>(
  ACTION_TYPES.ITERABLE_TRACK_PUSH_OPEN,
);

export const refreshPrebookingNotifications = createAction<ForceOption>("prebookingNotifications/refreshNotifications");
export const refreshPrebookingNotificationsFailure = createAction<unknown>(
  "prebookingNotifications/refreshNotificationsFailure",
);
