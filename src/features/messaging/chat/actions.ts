import { type Action, createAction } from "@reduxjs/toolkit";
import { ACTION_TYPES } from "#core/actionTypes";
import { WAITING_FOR } from "#core/waitingFor";
import type { chatWebsocketMessageReceived } from "#state/actions/chat";
import { createFlatAction, toErrorPayload } from "#state/createFlatAction";
import type { RootState } from "#state/RootState";
import type { ChatContact, ChatContactAction, ChatMessage, Conversation, UnansweredMessage } from "#state/types/chat";

/**
 * Adds empty lists if they are missing from the response. The server may leave them out if the guest hasn't chatted
 * yet.
 */
export const getAllConversationsSuccess = createFlatAction(
  ACTION_TYPES.GET_ALL_CONVERSATIONS_SUCCESS,
  (conversations: Partial<RootState["chat"]["conversations"]>) => ({
    conversations: { convoList: [], unreadCountMap: {}, userMap: {}, ...conversations },
  }),
);
export const getAllConversationsFailure = createFlatAction(ACTION_TYPES.GET_ALL_CONVERSATIONS_FAILURE, toErrorPayload);

/** Loads the messages of the open conversation, page by page. */
export const startGetAllMessagesInCurrentConversation = createFlatAction(
  ACTION_TYPES.START_GET_ALL_MESSAGES_IN_CURRENT_CONVERSATION,
);
/** Loads one page of messages. If necessary, `chatMessagesPagingEpic` then loads the next one. */
export const startGetMessagesInConversation = createFlatAction(
  ACTION_TYPES.START_GET_MESSAGES_IN_CONVERSATION,
  ({
    conversationId,
    offsetTime,
    direction,
    force,
  }: {
    conversationId: string;
    /** Epoch milliseconds. */
    offsetTime?: number;
    /** "after" requests messages newer than `offsetTime`. Any other value requests older ones. */
    direction?: string;
    /** Sends the request even if the same one was sent within the last two minutes. */
    force?: boolean;
  }) => ({ conversationId, offsetTime, direction, ...(force && { force }) }),
);
export const getMessagesInConversationSuccess = createFlatAction(
  ACTION_TYPES.GET_MESSAGES_IN_CONVERSATION_SUCCESS,
  (conversation: { id: string; messages: ChatMessage[] | null; direction?: string }) => ({
    conversation: { ...conversation, messages: conversation.messages ?? [] },
  }),
);
export const getMessagesInConversationFailure = createFlatAction(
  ACTION_TYPES.GET_MESSAGES_IN_CONVERSATION_FAILURE,
  toErrorPayload,
);
export const atEndOfMessages = createFlatAction(ACTION_TYPES.AT_END_OF_MESSAGES, (id: string, isAtEnd: boolean) => ({
  id,
  isAtEnd,
}));

export const startCreateConversation = createFlatAction(
  ACTION_TYPES.START_CREATE_CONVERSATION,
  ({ recipientId }: { recipientId: string }) => ({ recipientId }),
);
export const createConversationSuccess = createFlatAction(
  ACTION_TYPES.CREATE_CONVERSATION_SUCCESS,
  (conversation: Conversation) => ({ conversation }),
);
export const createConversationFailure = createFlatAction(ACTION_TYPES.CREATE_CONVERSATION_FAILURE, toErrorPayload);
export const startLeaveConversation = createFlatAction(ACTION_TYPES.START_LEAVE_CONVERSATION, (id: string) => ({ id }));
/** The first conversation in the response is the one that the guest deleted. */
export const leaveConversationSuccess = createFlatAction(
  ACTION_TYPES.LEAVE_CONVERSATION_SUCCESS,
  (response?: { convoList?: { id: string }[] }) => ({ conversationId: response?.convoList?.[0]?.id }),
);
export const leaveConversationFailure = createFlatAction(ACTION_TYPES.LEAVE_CONVERSATION_FAILURE, toErrorPayload);

export const startSendMessage = createFlatAction(
  ACTION_TYPES.START_SEND_MESSAGE,
  // All messages are sent to the same path. Without `force`, the app would mistake the next message for a double tap.
  (conversationPartner: string, messageBody: string) => ({ conversationPartner, messageBody, force: true }),
);
export const sendMessageSuccess = createFlatAction(ACTION_TYPES.SEND_MESSAGE_SUCCESS, (message: ChatMessage) => ({
  message,
}));
export const sendMessageFailure = createFlatAction(ACTION_TYPES.SEND_MESSAGE_FAILURE, toErrorPayload);

const toContactsPayload = (contacts: ChatContact[]) => ({ contacts });
const toContactIdPayload = (contactId: string) => ({ contactId });
export const startGetContacts = createFlatAction(ACTION_TYPES.START_GET_CONTACTS);
export const getContactsSuccess = createFlatAction(ACTION_TYPES.GET_CONTACTS_SUCCESS, toContactsPayload);
export const getContactsFailure = createFlatAction(ACTION_TYPES.GET_CONTACTS_FAILURE, toErrorPayload);
/** Waiting flags that are set while the contacts load. A new guest is registered for chat first. */
export const LOADING_CONTACTS_IDENTIFIERS = ["GET_CONTACTS", WAITING_FOR.REGISTER_CHAT_USER];
export const startAddContact = createFlatAction(
  ACTION_TYPES.START_ADD_CONTACT,
  ({ contactId, allowBlocked }: { contactId: string; allowBlocked?: boolean }) => ({ contactId, allowBlocked }),
);
export const addContactSuccess = createFlatAction(
  ACTION_TYPES.ADD_CONTACT_SUCCESS,
  (contacts: ChatContact[], newContactId?: string) => ({ contacts, newContactId }),
);
export const addContactFailure = createFlatAction(ACTION_TYPES.ADD_CONTACT_FAILURE, toErrorPayload);
export const startBlockContact = createFlatAction(ACTION_TYPES.START_BLOCK_CONTACT, toContactIdPayload);
export const blockContactSuccess = createFlatAction(ACTION_TYPES.BLOCK_CONTACT_SUCCESS, toContactsPayload);
export const blockContactFailure = createFlatAction(ACTION_TYPES.BLOCK_CONTACT_FAILURE, toErrorPayload);
export const startUnblockContact = createFlatAction(ACTION_TYPES.START_UNBLOCK_CONTACT, toContactIdPayload);
export const unblockContactSuccess = createFlatAction(ACTION_TYPES.UNBLOCK_CONTACT_SUCCESS, toContactsPayload);
export const unblockContactFailure = createFlatAction(ACTION_TYPES.UNBLOCK_CONTACT_FAILURE, toErrorPayload);
export const startDeleteContact = createFlatAction(ACTION_TYPES.START_DELETE_CONTACT, toContactIdPayload);
export const deleteContactSuccess = createFlatAction(ACTION_TYPES.DELETE_CONTACT_SUCCESS, toContactsPayload);
export const deleteContactFailure = createFlatAction(ACTION_TYPES.DELETE_CONTACT_FAILURE, toErrorPayload);

export const startSearchChatUsers = createAction<string>("chat/startSearchChatUsers");
export const searchUsersSuccess = createFlatAction(ACTION_TYPES.SEARCH_USERS_SUCCESS, (users: ChatContact[]) => ({
  users,
}));
export const searchUsersFailure = createFlatAction(ACTION_TYPES.SEARCH_USERS_FAILURE, toErrorPayload);
export const clearChatSearch = createFlatAction(ACTION_TYPES.CLEAR_CHAT_SEARCH);
export const turnOffSearchMode = createFlatAction(ACTION_TYPES.TURN_OFF_SEARCH_MODE);
export const toggleChatMode = createFlatAction(ACTION_TYPES.TOGGLE_CHAT_MODE);

export const startGetChatUser = createFlatAction(ACTION_TYPES.START_GET_CHAT_USER);
export const getChatUserSuccess = createFlatAction(ACTION_TYPES.GET_CHAT_USER_SUCCESS, (user: unknown) => ({ user }));
export const getChatUserFailure = createFlatAction(ACTION_TYPES.GET_CHAT_USER_FAILURE, toErrorPayload);
export const chatRegisterSuccess = createFlatAction(ACTION_TYPES.CHAT_REGISTER_SUCCESS);

/**
 * Dispatched when the open conversation's messages have been loaded. `fetchedUntil` is the time of the newest one.
 * Despite its name, this action doesn't open the conversation.
 */
export const openConversation = createFlatAction(
  ACTION_TYPES.OPEN_CONVERSATION,
  (id: string, fetchedUntil: number) => ({
    id,
    fetchedUntil,
  }),
);
/** Dispatched when the guest opens a conversation, and with null when the guest leaves it. */
export const setActiveConversation = createFlatAction(
  ACTION_TYPES.SET_ACTIVE_CONVERSATION,
  (conversationId: string | null) => ({ conversationId }),
);
/** Nothing dispatches this action. */
export const setSelectedChatItem = createFlatAction(ACTION_TYPES.SET_SELECTED_CHAT_ITEM, (id: string | null) => ({
  id,
}));
export const chatContactSelected = createFlatAction(
  ACTION_TYPES.CHAT_CONTACT_SELECTED,
  (contact: ChatContactAction["contact"]) => ({ contact }),
);
export const chatContactAction = createFlatAction(
  ACTION_TYPES.CHAT_CONTACT_ACTION,
  (actionType: ChatContactAction["actionType"]) => ({ actionType }),
);
/** Nothing dispatches this action. */
export const chatContactActionConfirmed = createFlatAction(ACTION_TYPES.CHAT_CONTACT_ACTION_CONFIRMED);

/** Dispatched by the background sync to notify the guest of new chat messages. */
export const startChatNotification = createFlatAction(ACTION_TYPES.START_CHAT_NOTIFICATION);
/**
 * Dispatched after a notification about `count` unread messages, and when the app moves to the background with `count`
 * unread messages. The app doesn't notify the guest of these messages again. `id` is the id of the last notification.
 */
export const setChatNotified = createFlatAction(ACTION_TYPES.SET_CHAT_NOTIFIED, (id: number | null, count: number) => ({
  id,
  count,
}));

interface OutgoingMessage {
  /** The other guest's id. */
  conversationPartner: string;
  messageBody: string;
}

/** Dispatched when the guest sends a message. The message waits until the previous ones have been sent. */
export const submitMessage = createAction<OutgoingMessage>("chat/submitMessage");

/** Dispatched when the text in a conversation's input changes. */
export const saveUnsentMessage = createAction<OutgoingMessage>("chat/keepUnsentMessage");

/** Dispatched with the message before it is sent, and without a message if the server rejects it. */
export const setUnansweredMessage = createAction<{ conversationPartner: string; message?: UnansweredMessage }>(
  "chat/markUnanswered",
);

/** Returns the name of the waiting flag that is set while a message to this guest is being sent. */
export const getSendMessageWaitingIdentifier = (conversationPartner: string) => `SEND_MESSAGE ${conversationPartner}`;

/** Whether the action is a message from the chat socket with new unread counts. */
export const isUnreadCountUpdate = (action: Action): action is ReturnType<typeof chatWebsocketMessageReceived> =>
  action.type === ACTION_TYPES.UPDATE_UNREAD_MESSAGE_COUNT;
