import { createApiEpic } from "#net/createApiEpic";
import { createContentEpic } from "#net/createContentEpic";
import { fillPath } from "#net/fillPath";
import { loginSuccess } from "#state/actions/account";
import { appResume, appStart } from "#state/actions/app";
import { epicError } from "#state/actions/errors";
import { inboxActions } from "#state/actions/inbox";
import { refreshPrebookingNotificationsSuccess } from "#state/actions/notifications";
import { selectAuthToken, selectPrincipal } from "#state/selectors/account";
import { selectFeatureFlags } from "#state/selectors/app";
import { selectNextBooking } from "#state/selectors/bookings";
import type { InboxMessage } from "#state/types/chat";
import type { ContentResults } from "#state/types/content";
import { refreshPrebookingNotifications, refreshPrebookingNotificationsFailure } from "./actions";

/** Loads the cruise line's notifications, which are shown at set times before and during the voyage. */
const fetchBookingNotifications = createContentEpic({
  name: "fetchBookingNotifications",
  triggeringActions: [appResume, appStart, loginSuccess, refreshPrebookingNotifications],
  contentPath: (_action, _state, { anchorSearch }) =>
    anchorSearch({ type: "notifications", query: "data.active:true" }),
  options: { delayWhen: (_action, state) => !!selectNextBooking(state) },
  successActionCreator: ({ results }: ContentResults) => refreshPrebookingNotificationsSuccess(results),
  failureActionCreator: refreshPrebookingNotificationsFailure,
});

const { fetchMessages, fetchMessagesSuccess, markMessageRead } = inboxActions.messagesActions;

/** Loads the cruise line's messages for the inbox. */
const inboxMessages = createApiEpic({
  name: "inboxMessages",
  triggeringActions: [fetchMessages, appStart, appResume, loginSuccess],
  apiPath: (_action, state) => fillPath("/messages?audienceList=:fidelioId", { fidelioId: selectPrincipal(state) }),
  options: {
    filter: (_action, state) => !!selectFeatureFlags(state).INBOX,
    delayWhen: (_action, state) => !!selectPrincipal(state) && !!selectAuthToken(state),
  },
  waitingIdentifier: fetchMessages.type,
  successActionCreator: (messages: InboxMessage[], state) => {
    // Keep the survey invitations. The app creates them itself, so the response doesn't contain them.
    const surveys = Object.values(state.app.inbox.messages).filter(({ shorex }) => shorex);
    return fetchMessagesSuccess([...messages, ...surveys]);
  },
  failureActionCreator: (error) => epicError("inboxMessages", error),
});

/** Reports to the server that the guest has read a message. */
const messagesRead = createApiEpic({
  name: "messagesRead",
  triggeringActions: [markMessageRead],
  type: "postJson",
  apiPath: ({ payload }) => fillPath("/messages/read/:id", { id: payload }),
  options: { filter: ({ payload }) => !!payload },
});

export const calls = [fetchBookingNotifications, inboxMessages, messagesRead];
