import { createAction } from "@reduxjs/toolkit";
import { ACTION_TYPES } from "#core/actionTypes";
import { createFlatAction } from "../createFlatAction";
import type { ContentRecord } from "../types/content";

export const fcmTopicSubscribe = createFlatAction(ACTION_TYPES.FCM_TOPIC_SUBSCRIBE, (topic: string) => ({ topic }));
export const fcmTopicUnsubscribe = createFlatAction(ACTION_TYPES.FCM_TOPIC_UNSUBSCRIBE, (topic: string) => ({ topic }));

/** The route or web address to which a tap on the notification leads. */
export const addNotificationDestination = createFlatAction(
  ACTION_TYPES.ADD_NOTIFICATION_DESTINATION,
  (id: string | number, destination: string) => ({ id, destination }),
);

export const setIterableConfig = createAction<{ fcmToken: string | null }>(ACTION_TYPES.SET_ITERABLE_CONFIG);

/** What the editors have phones say at certain times of a voyage; nothing when the answer had none. */
export const refreshPrebookingNotificationsSuccess = createAction<ContentRecord[] | undefined>(
  "prebookingNotifications/refreshPrebookingNotificationsSuccess",
);
