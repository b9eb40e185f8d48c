import { type Action, createAction } from "@reduxjs/toolkit";
import { ACTION_TYPES } from "#core/actionTypes";
import type { chatWebsocketMessageReceived } from "#state/actions/chat";

interface Text {
  /** The other guest's id. */
  conversationPartner: string;
  messageBody: string;
}

/** The guest has sent a text off: it goes out as soon as it can. */
export const submitMessage = createAction<Text>("chat/submitMessage");

/** The guest has left a conversation with this in the field. */
export const keepUnsentMessage = createAction<Text>("chat/keepUnsentMessage");

/** Busy while a text to this guest is on its way. */
export const sendingTo = (conversationPartner: string) => `SEND_MESSAGE ${conversationPartner}`;

/** The ship tells of messages that the guest hasn't read. */
export const isUnreadFrame = (action: Action): action is ReturnType<typeof chatWebsocketMessageReceived> =>
  action.type === ACTION_TYPES.UPDATE_UNREAD_MESSAGE_COUNT;
