import { createReducer } from "@reduxjs/toolkit";
import { parseIsoUtc } from "#core/time";
import { inboxActions } from "#state/actions/inbox";
import {
  addNotificationDestination,
  fcmTopicSubscribe,
  fcmTopicUnsubscribe,
  refreshPrebookingNotificationsSuccess,
} from "#state/actions/notifications";
import { updateActiveShip } from "#state/actions/ship";
import { createReducerForAction } from "#state/createReducerForAction";
import { initialState } from "#state/initialState";
import type { SliceReducers } from "#state/SliceReducers";
import type { InboxMessage } from "#state/types/chat";
import { addNotificationsDestination, removeNotificationDestination } from "./actions";
import { chatReducers } from "./chat/reducers";

/**
 * Route for each notification, by id. Stored here because some phones don't return a notification's data when the guest
 * taps it.
 */
const notificationDestinationsReducer = createReducer(initialState.account.notifications, (builder) =>
  builder
    .addCase(addNotificationDestination, (state, { id, destination }) => ({ ...state, [id]: destination }))
    .addCase(addNotificationsDestination, (state, { notifications }) => {
      for (const { id, data } of notifications) {
        const { destination } = (data ?? {}) as { destination?: string };
        if (destination) state[id] = destination;
        // Ids are reused. If the new notification has no link, remove the link of the previous one.
        else if (data) delete state[id];
      }
    })
    .addCase(removeNotificationDestination, (state, { id }) => {
      delete state[id];
    })
    .addCase(updateActiveShip, () => ({})),
);

const fcmReducer = createReducer(initialState.app.fcm, (builder) =>
  builder
    .addCase(fcmTopicSubscribe, ({ topics }, { topic }) => {
      topics[topic] = topic;
    })
    .addCase(fcmTopicUnsubscribe, ({ topics }, { topic }) => {
      delete topics[topic];
    }),
);

const prebookingNotificationsReducer = createReducerForAction(
  refreshPrebookingNotificationsSuccess,
  initialState.app.prebookingnotifications.notifications,
  (state, { payload }) => payload ?? state,
);

const isNewer = ({ modified }: InboxMessage, stored: InboxMessage) =>
  !!modified && (!stored.modified || parseIsoUtc(modified) > parseIsoUtc(stored.modified));

const inbox = {
  messages: createReducerForAction(
    inboxActions.messagesActions.fetchMessagesSuccess,
    initialState.app.inbox.messages,
    (state, { payload }) =>
      Object.fromEntries(
        payload.map((message) => {
          const stored = state[message.id];
          // Always replace survey invitations. The app creates them itself, and their excursion may have changed.
          return [message.id, stored && !message.shorex && !isNewer(message, stored) ? stored : message];
        }),
      ),
  ),
  notificationsDisableTime: createReducerForAction(
    inboxActions.notificationActions.bannerClosedTime,
    initialState.app.inbox.notificationsDisableTime,
    (_, { payload }) => payload,
  ),
};

export const reducers = {
  account: { notifications: notificationDestinationsReducer },
  app: {
    fcm: fcmReducer,
    inbox,
    prebookingnotifications: { notifications: prebookingNotificationsReducer },
  },
  chat: chatReducers,
} satisfies SliceReducers;
