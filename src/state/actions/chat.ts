import { ACTION_TYPES } from "#core/actionTypes";
import { createFlatAction } from "../createFlatAction";

export const startGetAllConversations = createFlatAction(ACTION_TYPES.START_GET_ALL_CONVERSATIONS);

/** Message that the ship's chat server sends over the socket. */
export interface ChatSocketMessage {
  messageCount?: number;
  /** Number of unread messages by conversation id. Contains all conversations. */
  unreadMap?: Record<string, number>;
  conversationId?: string;
  [field: string]: unknown;
}
export const chatWebsocketMessageReceived = (frame: ChatSocketMessage) => ({
  type: frame.messageCount ? ACTION_TYPES.UPDATE_UNREAD_MESSAGE_COUNT : ACTION_TYPES.CHAT_WEBSOCKET_MESSAGE_RECEIVED,
  payload: frame,
});
