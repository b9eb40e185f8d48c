import { ACTION_TYPES } from "#core/actionTypes";
import { createFlatAction } from "../createFlatAction";

export const startGetAllConversations = createFlatAction(ACTION_TYPES.START_GET_ALL_CONVERSATIONS);

/** What the ship's chat server sends on the socket. */
export interface ChatSocketMessage {
  messageCount?: number;
  /** Unread messages by conversation, all of them. */
  unreadMap?: Record<string, number>;
  conversationId?: string;
  [field: string]: unknown;
}
export const chatWebsocketMessageReceived = (frame: ChatSocketMessage) => ({
  type: frame.messageCount ? ACTION_TYPES.UPDATE_UNREAD_MESSAGE_COUNT : ACTION_TYPES.CHAT_WEBSOCKET_MESSAGE_RECEIVED,
  payload: frame,
});
