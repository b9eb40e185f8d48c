import { createAction, createReducer, createSlice, type PayloadAction } from "@reduxjs/toolkit";
import type { Force } from "#state/actions/Force";
import {
  addNotificationDestination,
  addNotificationsDestination,
  fcmTopicSubscribe,
  fcmTopicUnsubscribe,
  removeNotificationDestination,
} from "#state/actions/notifications";
import { updateActiveShip } from "#state/actions/ship";
import { initialState } from "#state/initialState";
import type { Slices } from "#state/Slices";
import type { ContentRecord } from "#state/shapes/content";

/** Where each notification leads, for phones that don't hand its own record back. */
export const notificationDestinationsReducer = createReducer(initialState.account.notifications, (builder) =>
  builder
    .addCase(addNotificationDestination, (state, { id, destination }) => ({ ...state, [id]: destination }))
    .addCase(addNotificationsDestination, (state, { notifications }) => {
      for (const { id, data } of notifications) {
        const { destination } = (data ?? {}) as { destination?: string };
        if (destination) state[id] = destination;
      }
    })
    .addCase(removeNotificationDestination, (state, { id }) => {
      delete state[id];
    })
    .addCase(updateActiveShip, () => ({})),
);

export const fcmReducer = createReducer(initialState.app.fcm, (builder) =>
  builder
    .addCase(fcmTopicSubscribe, ({ topics }, { topic }) => {
      topics[topic] = topic;
    })
    .addCase(fcmTopicUnsubscribe, ({ topics }, { topic }) => {
      delete topics[topic];
    }),
);

const prebookingNotifications = createSlice({
  name: "prebookingNotifications",
  initialState: initialState.app.prebookingnotifications.notifications,
  reducers: {
    refreshPrebookingNotificationsSuccess: (state, { payload }: PayloadAction<ContentRecord[] | undefined>) =>
      payload ?? state,
  },
});
export const prebookingNotificationsActions = {
  ...prebookingNotifications.actions,
  refreshPrebookingNotifications: createAction<Force>("prebookingNotifications/refreshNotifications"),
  refreshPrebookingNotificationsFailure: createAction<unknown>("prebookingNotifications/refreshNotificationsFailure"),
};

export const reducers = {
  account: { notifications: notificationDestinationsReducer },
  app: { fcm: fcmReducer, prebookingnotifications: { notifications: prebookingNotifications.reducer } },
} satisfies Slices;
