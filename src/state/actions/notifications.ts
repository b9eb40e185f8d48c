import { createAction } from "@reduxjs/toolkit";
import { ACTION_TYPES } from "#core/actionTypes";
import { createFlatAction } from "../createFlatAction";
import type { ContentRecord } from "../types/content";

export const fcmTopicSubscribe = createFlatAction(ACTION_TYPES.FCM_TOPIC_SUBSCRIBE, (topic: string) => ({ topic }));
export const fcmTopicUnsubscribe = createFlatAction(ACTION_TYPES.FCM_TOPIC_UNSUBSCRIBE, (topic: string) => ({ topic }));

/** Stores the route or URL that opens when the guest taps the notification. */
export const addNotificationDestination = createFlatAction(
  ACTION_TYPES.ADD_NOTIFICATION_DESTINATION,
  (id: string | number, destination: string) => ({ id, destination }),
);

export const setIterableConfig = createAction<{ fcmToken: string | null }>(ACTION_TYPES.SET_ITERABLE_CONFIG);

/**
 * Stores the notifications that the content service schedules for certain times of a voyage. Takes undefined if the
 * response contained none.
 */
export const refreshPrebookingNotificationsSuccess = createAction<ContentRecord[] | undefined>(
  "prebookingNotifications/refreshPrebookingNotificationsSuccess",
);
