import { type Action, createReducer, isAnyOf } from "@reduxjs/toolkit";
import { pageLeft } from "#state/actions/router";
import { initialState } from "#state/initialState";
import { reduceOn } from "#state/reduceOn";
import { mergeConversationMessages } from "#state/rules/chat";
import type { Slices } from "#state/Slices";
import { CHAT_MODES, type ChatMode } from "#state/shapes/chat";
import {
  addContactSuccess,
  atEndOfMessages as atEndOfMessagesAction,
  blockContactFailure,
  blockContactSuccess,
  chatContactAction,
  chatContactActionConfirmed,
  chatContactSelected,
  chatInputBoxCleared,
  clearChatSearch,
  createConversationFailure,
  createConversationSuccess,
  deleteContactFailure,
  deleteContactSuccess,
  getAllConversationsSuccess,
  getContactsSuccess,
  getMessagesInConversationSuccess,
  isUnreadFrame,
  keepUnsentMessage,
  leaveConversationSuccess,
  openConversation,
  searchUsersFailure,
  searchUsersSuccess,
  sendMessageSuccess,
  setActiveConversation,
  setChatNotified,
  setSelectedChatItem,
  startCreateConversation,
  toggleChatMode,
  turnOffSearchMode,
  unblockContactFailure,
  unblockContactSuccess,
} from "./chatActions";
import { withoutSent } from "./model/withoutSent";

const initial = initialState.chat;

const endsChatMode = isAnyOf(
  pageLeft,
  addContactSuccess,
  turnOffSearchMode,
  blockContactSuccess,
  deleteContactSuccess,
  leaveConversationSuccess,
  clearChatSearch,
);

const chatMode = createReducer<ChatMode>(initial.chatMode, (builder) =>
  builder
    .addCase(toggleChatMode, (mode) => (mode === CHAT_MODES.SELECT ? CHAT_MODES.EDIT : CHAT_MODES.SELECT))
    .addCase(searchUsersSuccess, () => CHAT_MODES.SEARCH)
    .addCase(searchUsersFailure, (mode, { error }) =>
      (error as { status?: number } | undefined)?.status === 404 ? CHAT_MODES.SEARCH_FAILURE : mode,
    )
    .addCase(blockContactFailure, () => CHAT_MODES.BLOCK_CONTACT_FAILURE)
    .addMatcher(endsChatMode, () => CHAT_MODES.SELECT),
);

const conversations = createReducer(initial.conversations, (builder) =>
  builder
    .addCase(getAllConversationsSuccess, (_, action) => action.conversations)
    .addCase(leaveConversationSuccess, (state, { conversationId = "" }) => {
      const { [conversationId]: left, ...unreadCountMap } = state.unreadCountMap;
      if (left === undefined) return state;
      return {
        ...state,
        unreadCountMap,
        convoList: state.convoList?.filter(({ id }) => id !== conversationId) ?? null,
      };
    })
    .addCase(sendMessageSuccess, (state, { message }) => {
      const { conversationId, senderId, recipients } = message;
      if (state.convoList?.some(({ id }) => id === conversationId)) return state;
      const partner = recipients.find((recipient) => recipient !== senderId);
      const conversation = {
        id: conversationId,
        lastMessage: message,
        owner: senderId,
        participants: recipients,
        unapprovedParticipants: partner,
      };
      return {
        convoList: [...(state.convoList ?? []), conversation],
        unreadCountMap: { ...state.unreadCountMap, [conversationId]: 0 },
        userMap: {
          ...state.userMap,
          ...(partner && { [partner]: { handle: null, name: null, contactStatus: "APPROVED", blocked: false } }),
        },
      };
    })
    .addMatcher(isUnreadFrame, (state, { payload: { unreadMap } }) => ({
      ...state,
      unreadCountMap: unreadMap ?? state.unreadCountMap,
    })),
);

/**
 * The conversation on the screen. An answer to what the guest did in another one must not change it: the next text would
 * go to the wrong person.
 */
const currentConversation = createReducer(initial.currentConversation, (builder) =>
  builder
    .addCase(startCreateConversation, (state) => ({ ...state, creating: true, participants: [] }))
    .addCase(setActiveConversation, (state, { conversationId }) => ({
      ...state,
      id: conversationId,
      createdId: null,
      participants: conversationId === state.id ? state.participants : [],
    }))
    .addCase(createConversationSuccess, (state, { conversation: { id, participants } }) => {
      if (state.id && state.id !== id) return { ...state, creating: false };
      return { ...state, id, createdId: id, creating: false, participants };
    })
    .addCase(createConversationFailure, (state) => ({ ...state, creating: false }))
    .addCase(leaveConversationSuccess, (state, { conversationId }) =>
      conversationId === state.id ? { ...state, id: null } : state,
    )
    .addCase(sendMessageSuccess, (state, { message: { conversationId } }) => {
      if (state.id && state.id !== conversationId) return state;
      return { ...state, clearInputBox: true, id: conversationId, participants: [] };
    })
    .addCase(chatInputBoxCleared, (state) => ({ ...state, clearInputBox: false })),
);

const contacts = createReducer(initial.contacts, (builder) =>
  builder.addMatcher(
    isAnyOf(getContactsSuccess, addContactSuccess, deleteContactSuccess),
    (state, { contacts: changed }) => (Array.isArray(changed) ? changed : state),
  ),
);

const selectedChatItem = createReducer(initial.selectedChatItem, (builder) =>
  builder
    .addCase(setSelectedChatItem, (_, { id }) => id)
    .addMatcher(isAnyOf(leaveConversationSuccess, blockContactSuccess), () => null),
);

const notified = reduceOn(setChatNotified, initial.notified, (_, { id, count }) => ({ id, count }));

const contactSearchResults = createReducer(initial.contactSearchResults, (builder) =>
  builder.addCase(searchUsersSuccess, (_, { users }) => users).addCase(clearChatSearch, () => []),
);

/** What the guest is about to do with a contact. */
const currentContact = createReducer(initial.currentContact, (builder) =>
  builder
    .addCase(chatContactSelected, (_, { contact }) => ({ ...initial.currentContact, contact }))
    .addCase(chatContactAction, (state, { actionType }) =>
      state.contact || actionType === null
        ? { actionType, contact: state.contact, confirmed: false, errorMessage: null }
        : state,
    )
    .addCase(chatContactActionConfirmed, (state) => ({ ...state, confirmed: true }))
    .addMatcher(isAnyOf(deleteContactFailure, blockContactFailure, unblockContactFailure), (state, { error }) => ({
      ...state,
      confirmed: false,
      error,
    }))
    .addMatcher(
      isAnyOf(getContactsSuccess, addContactSuccess, blockContactSuccess, deleteContactSuccess, unblockContactSuccess),
      () => initial.currentContact,
    ),
);

/** Without drafts: a conversation may have thousands. */
function messages(state = initial.messages, action: Action) {
  if (getMessagesInConversationSuccess.match(action)) {
    const page = action.conversation.messages;
    return page[0] ? mergeConversationMessages(state, page[0].conversationId, page) : state;
  }
  if (sendMessageSuccess.match(action) && action.message.conversationId) {
    return mergeConversationMessages(state, action.message.conversationId, action.message);
  }
  if (leaveConversationSuccess.match(action)) {
    const { [action.conversationId ?? ""]: _left, ...others } = state;
    return others;
  }
  return state;
}

const unsentMessages = createReducer(initial.unsentMessages, (builder) =>
  builder
    .addCase(keepUnsentMessage, (state, { payload: { conversationPartner, messageBody } }) => {
      if (messageBody) state[conversationPartner] = messageBody;
      else delete state[conversationPartner];
    })
    .addCase(sendMessageSuccess, (state, { message: { recipients, encryptedMessage } }) => {
      for (const recipient of recipients) {
        const left = withoutSent(state[recipient] ?? "", encryptedMessage);
        if (left) state[recipient] = left;
        else delete state[recipient];
      }
    }),
);

/** How many messages were fetched since the guest opened a conversation. */
const messagesRetrieved = createReducer(initial.messagesRetrieved, (builder) =>
  builder
    .addCase(atEndOfMessagesAction, (state, { isAtEnd }) => (isAtEnd ? 0 : state))
    .addCase(getMessagesInConversationSuccess, (state, { conversation }) => state + conversation.messages.length),
);

const atEndOfMessages = reduceOn(atEndOfMessagesAction, initial.atEndOfMessages, (state, { id, isAtEnd }) => ({
  ...state,
  [id]: isAtEnd,
}));

const opened = reduceOn(openConversation, initial.opened, (state, { id }) => ({ ...state, [id]: true as const }));

export const chatReducers = {
  chatMode,
  conversations,
  currentConversation,
  contacts,
  selectedChatItem,
  notified,
  contactSearchResults,
  currentContact,
  messages,
  unsentMessages,
  messagesRetrieved,
  atEndOfMessages,
  opened,
} satisfies Slices["chat"];
