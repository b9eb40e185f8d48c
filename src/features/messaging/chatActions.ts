import { type Action, createAction } from "@reduxjs/toolkit";
import { ACTION_TYPES } from "#core/actionTypes";
import type { chatWebsocketMessageReceived } from "#state/actions/chat";
import { plainCreator, withError } from "#state/plainCreator";
import type { RootState } from "#state/RootState";
import type { ChatContact, ChatContactAction, ChatMessage, Conversation, UnansweredMessage } from "#state/shapes/chat";

/** A guest who hasn't chatted yet may get no lists. */
export const getAllConversationsSuccess = plainCreator(
  ACTION_TYPES.GET_ALL_CONVERSATIONS_SUCCESS,
  (conversations: Partial<RootState["chat"]["conversations"]>) => ({
    conversations: { convoList: [], unreadCountMap: {}, userMap: {}, ...conversations },
  }),
);
export const getAllConversationsFailure = plainCreator(ACTION_TYPES.GET_ALL_CONVERSATIONS_FAILURE, withError);

export const startGetAllMessagesInCurrentConversation = plainCreator(
  ACTION_TYPES.START_GET_ALL_MESSAGES_IN_CURRENT_CONVERSATION,
);
export const startGetMessagesInConversation = plainCreator(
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
    /** "after" asks for newer messages, anything else for older ones. */
    direction?: string;
    /** Also within two minutes of the same request. */
    force?: boolean;
  }) => ({ conversationId, offsetTime, direction, ...(force && { force }) }),
);
export const getMessagesInConversationSuccess = plainCreator(
  ACTION_TYPES.GET_MESSAGES_IN_CONVERSATION_SUCCESS,
  (conversation: { id: string; messages: ChatMessage[] | null; direction?: string }) => ({
    conversation: { ...conversation, messages: conversation.messages ?? [] },
  }),
);
export const getMessagesInConversationFailure = plainCreator(
  ACTION_TYPES.GET_MESSAGES_IN_CONVERSATION_FAILURE,
  withError,
);
export const atEndOfMessages = plainCreator(ACTION_TYPES.AT_END_OF_MESSAGES, (id: string, isAtEnd: boolean) => ({
  id,
  isAtEnd,
}));

export const startCreateConversation = plainCreator(
  ACTION_TYPES.START_CREATE_CONVERSATION,
  ({ recipientId }: { recipientId: string }) => ({ recipientId }),
);
export const createConversationSuccess = plainCreator(
  ACTION_TYPES.CREATE_CONVERSATION_SUCCESS,
  (conversation: Conversation) => ({ conversation }),
);
export const createConversationFailure = plainCreator(ACTION_TYPES.CREATE_CONVERSATION_FAILURE, withError);
export const startLeaveConversation = plainCreator(ACTION_TYPES.START_LEAVE_CONVERSATION, (id: string) => ({ id }));
/** The server answers with the conversation that was left, first in the list. */
export const leaveConversationSuccess = plainCreator(
  ACTION_TYPES.LEAVE_CONVERSATION_SUCCESS,
  (response?: { convoList?: { id: string }[] }) => ({ conversationId: response?.convoList?.[0]?.id }),
);
export const leaveConversationFailure = plainCreator(ACTION_TYPES.LEAVE_CONVERSATION_FAILURE, withError);

export const startSendMessage = plainCreator(
  ACTION_TYPES.START_SEND_MESSAGE,
  (conversationPartner: string, messageBody: string) => ({ conversationPartner, messageBody }),
);
export const sendMessageSuccess = plainCreator(ACTION_TYPES.SEND_MESSAGE_SUCCESS, (message: ChatMessage) => ({
  message,
}));
export const sendMessageFailure = plainCreator(ACTION_TYPES.SEND_MESSAGE_FAILURE, withError);

const contactsFields = (contacts: ChatContact[]) => ({ contacts });
const contactIdField = (contactId: string) => ({ contactId });
export const startGetContacts = plainCreator(ACTION_TYPES.START_GET_CONTACTS);
export const getContactsSuccess = plainCreator(ACTION_TYPES.GET_CONTACTS_SUCCESS, contactsFields);
export const getContactsFailure = plainCreator(ACTION_TYPES.GET_CONTACTS_FAILURE, withError);
export const startAddContact = plainCreator(
  ACTION_TYPES.START_ADD_CONTACT,
  ({ contactId, allowBlocked }: { contactId: string; allowBlocked?: boolean }) => ({ contactId, allowBlocked }),
);
export const addContactSuccess = plainCreator(
  ACTION_TYPES.ADD_CONTACT_SUCCESS,
  (contacts: ChatContact[], newContactId?: string) => ({ contacts, newContactId }),
);
export const addContactFailure = plainCreator(ACTION_TYPES.ADD_CONTACT_FAILURE, withError);
export const startBlockContact = plainCreator(ACTION_TYPES.START_BLOCK_CONTACT, contactIdField);
export const blockContactSuccess = plainCreator(ACTION_TYPES.BLOCK_CONTACT_SUCCESS, contactsFields);
export const blockContactFailure = plainCreator(ACTION_TYPES.BLOCK_CONTACT_FAILURE, withError);
export const startUnblockContact = plainCreator(ACTION_TYPES.START_UNBLOCK_CONTACT, contactIdField);
export const unblockContactSuccess = plainCreator(ACTION_TYPES.UNBLOCK_CONTACT_SUCCESS, contactsFields);
export const unblockContactFailure = plainCreator(ACTION_TYPES.UNBLOCK_CONTACT_FAILURE, withError);
export const startDeleteContact = plainCreator(ACTION_TYPES.START_DELETE_CONTACT, contactIdField);
export const deleteContactSuccess = plainCreator(ACTION_TYPES.DELETE_CONTACT_SUCCESS, contactsFields);
export const deleteContactFailure = plainCreator(ACTION_TYPES.DELETE_CONTACT_FAILURE, withError);

export const startSearchChatUsers = createAction<string>("chat/startSearchChatUsers");
export const searchUsersSuccess = plainCreator(ACTION_TYPES.SEARCH_USERS_SUCCESS, (users: ChatContact[]) => ({
  users,
}));
export const searchUsersFailure = plainCreator(ACTION_TYPES.SEARCH_USERS_FAILURE, withError);
export const clearChatSearch = plainCreator(ACTION_TYPES.CLEAR_CHAT_SEARCH);
export const turnOffSearchMode = plainCreator(ACTION_TYPES.TURN_OFF_SEARCH_MODE);
export const toggleChatMode = plainCreator(ACTION_TYPES.TOGGLE_CHAT_MODE);

export const startGetChatUser = plainCreator(ACTION_TYPES.START_GET_CHAT_USER);
export const getChatUserSuccess = plainCreator(ACTION_TYPES.GET_CHAT_USER_SUCCESS, (user: unknown) => ({ user }));
export const getChatUserFailure = plainCreator(ACTION_TYPES.GET_CHAT_USER_FAILURE, withError);
export const chatRegisterSuccess = plainCreator(ACTION_TYPES.CHAT_REGISTER_SUCCESS);

export const openConversation = plainCreator(ACTION_TYPES.OPEN_CONVERSATION, (id: string, fetchedUntil: number) => ({
  id,
  fetchedUntil,
}));
export const setActiveConversation = plainCreator(
  ACTION_TYPES.SET_ACTIVE_CONVERSATION,
  (conversationId: string | null) => ({ conversationId }),
);
export const setSelectedChatItem = plainCreator(ACTION_TYPES.SET_SELECTED_CHAT_ITEM, (id: string | null) => ({ id }));
export const chatContactSelected = plainCreator(
  ACTION_TYPES.CHAT_CONTACT_SELECTED,
  (contact: ChatContactAction["contact"]) => ({ contact }),
);
export const chatContactAction = plainCreator(
  ACTION_TYPES.CHAT_CONTACT_ACTION,
  (actionType: ChatContactAction["actionType"]) => ({ actionType }),
);
export const chatContactActionConfirmed = plainCreator(ACTION_TYPES.CHAT_CONTACT_ACTION_CONFIRMED);

export const startChatNotification = plainCreator(ACTION_TYPES.START_CHAT_NOTIFICATION);
/** The guest was told of `count` unread messages by the notification `id`. */
export const setChatNotified = plainCreator(ACTION_TYPES.SET_CHAT_NOTIFIED, (id: number | null, count: number) => ({
  id,
  count,
}));

interface Text {
  /** The other guest's id. */
  conversationPartner: string;
  messageBody: string;
}

/** The guest has sent a text off: it goes out as soon as it can. */
export const submitMessage = createAction<Text>("chat/submitMessage");

/** This stands in the field now. */
export const keepUnsentMessage = createAction<Text>("chat/keepUnsentMessage");

/** A text goes out to this guest, or is refused, which leaves nothing to look for. */
export const markUnanswered = createAction<{ conversationPartner: string; message?: UnansweredMessage }>(
  "chat/markUnanswered",
);

/** Busy while a text to this guest is on its way. */
export const sendingTo = (conversationPartner: string) => `SEND_MESSAGE ${conversationPartner}`;

/** The ship tells of messages that the guest hasn't read. */
export const isUnreadFrame = (action: Action): action is ReturnType<typeof chatWebsocketMessageReceived> =>
  action.type === ACTION_TYPES.UPDATE_UNREAD_MESSAGE_COUNT;
