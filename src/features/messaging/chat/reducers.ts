import { type Action, createReducer, isAnyOf } from "@reduxjs/toolkit";
import { resetStateOnVersionChange } from "#state/actions/app";
import { guestLeftPage } from "#state/actions/router";
import { createReducerForAction } from "#state/createReducerForAction";
import { initialState } from "#state/initialState";
import type { SliceReducers } from "#state/SliceReducers";
import { CHAT_MODES, type ChatMode } from "#state/types/chat";
import * as actions from "./actions";
import { mergeConversationMessages } from "./mergeConversationMessages";

const initial = initialState.chat;

const shouldResetChatMode = isAnyOf(
  guestLeftPage,
  actions.addContactSuccess,
  actions.turnOffSearchMode,
  actions.blockContactSuccess,
  actions.deleteContactSuccess,
  actions.leaveConversationSuccess,
  actions.clearChatSearch,
);

const chatMode = createReducer<ChatMode>(initial.chatMode, (builder) =>
  builder
    .addCase(actions.toggleChatMode, (mode) => (mode === CHAT_MODES.SELECT ? CHAT_MODES.EDIT : CHAT_MODES.SELECT))
    .addCase(actions.searchUsersSuccess, () => CHAT_MODES.SEARCH)
    .addCase(actions.searchUsersFailure, (mode, { error }) =>
      (error as { status?: number } | undefined)?.status === 404 ? CHAT_MODES.SEARCH_FAILURE : mode,
    )
    // The chat and contacts pages treat this mode like `EDIT`.
    .addCase(actions.blockContactFailure, () => CHAT_MODES.BLOCK_CONTACT_FAILURE)
    .addMatcher(shouldResetChatMode, () => CHAT_MODES.SELECT),
);

const conversations = createReducer(initial.conversations, (builder) =>
  builder
    .addCase(actions.getAllConversationsSuccess, (_, action) => action.conversations)
    .addCase(actions.leaveConversationSuccess, (state, { conversationId = "" }) => {
      const { [conversationId]: left, ...unreadCountMap } = state.unreadCountMap;
      // Without an unread count, the conversation stays in the list until the list is loaded again.
      if (left === undefined) return state;
      return {
        ...state,
        unreadCountMap,
        convoList: state.convoList?.filter(({ id }) => id !== conversationId) ?? null,
      };
    })
    .addCase(actions.sendMessageSuccess, (state, { message }) => {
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
    .addMatcher(actions.isUnreadCountUpdate, (state, { payload: { unreadMap } }) => ({
      ...state,
      unreadCountMap: unreadMap ?? state.unreadCountMap,
    })),
);

/**
 * The open conversation. A response that belongs to another conversation must not change it, or the guest's next
 * message would go to the wrong person.
 */
const currentConversation = createReducer(initial.currentConversation, (builder) =>
  builder
    // If the guest left the previous conversation before it opened, its id is still set. Clear it, or the new
    // conversation would be ignored.
    .addCase(actions.startCreateConversation, (state) => ({ ...state, id: null, creating: true, participants: [] }))
    .addCase(actions.setActiveConversation, (state, { conversationId }) => ({
      ...state,
      id: conversationId,
      createdId: null,
      participants: conversationId === state.id ? state.participants : [],
    }))
    .addCase(actions.createConversationSuccess, (state, { conversation: { id, participants } }) => {
      if (state.id && state.id !== id) return { ...state, creating: false };
      return { ...state, id, createdId: id, creating: false, participants };
    })
    .addCase(actions.createConversationFailure, (state) => ({ ...state, creating: false }))
    .addCase(actions.leaveConversationSuccess, (state, { conversationId }) =>
      conversationId === state.id ? { ...state, id: null } : state,
    )
    .addCase(actions.sendMessageSuccess, (state, { message: { conversationId } }) => {
      if (state.id && state.id !== conversationId) return state;
      return { ...state, id: conversationId, participants: [] };
    }),
);

const contacts = createReducer(initial.contacts, (builder) =>
  builder.addMatcher(
    isAnyOf(actions.getContactsSuccess, actions.addContactSuccess, actions.deleteContactSuccess),
    (state, { contacts: changed }) => (Array.isArray(changed) ? changed : state),
  ),
);

const selectedChatItem = createReducer(initial.selectedChatItem, (builder) =>
  builder
    .addCase(actions.setSelectedChatItem, (_, { id }) => id)
    .addMatcher(isAnyOf(actions.leaveConversationSuccess, actions.blockContactSuccess), () => null),
);

const notified = createReducerForAction(actions.setChatNotified, initial.notified, (_, { id, count }) => ({
  id,
  count,
}));

const contactSearchResults = createReducer(initial.contactSearchResults, (builder) =>
  builder.addCase(actions.searchUsersSuccess, (_, { users }) => users).addCase(actions.clearChatSearch, () => []),
);

/** The selected contact and the action that the guest has to confirm, e.g. "BLOCK". */
const currentContact = createReducer(initial.currentContact, (builder) =>
  builder
    .addCase(actions.chatContactSelected, (_, { contact }) => ({ ...initial.currentContact, contact }))
    .addCase(actions.chatContactAction, (state, { actionType }) =>
      state.contact || actionType === null
        ? { actionType, contact: state.contact, confirmed: false, errorMessage: null }
        : state,
    )
    .addCase(actions.chatContactActionConfirmed, (state) => ({ ...state, confirmed: true }))
    // This action is dispatched each time the app starts. If the OS killed the app while a dialog was open, the dialog
    // would otherwise open by itself.
    .addCase(resetStateOnVersionChange, () => initial.currentContact)
    .addCase(actions.getContactsSuccess, (state, { contacts }) => {
      // If the message input has selected the contact, `state.contact` is only an id. The input selects only blocked
      // contacts.
      const contact = typeof state.contact === "string" ? { fidelioId: state.contact, blocked: true } : state.contact;
      // If the contact hasn't changed, keep it selected and its dialog open. Otherwise, the guest could block or delete
      // another contact by mistake, and a tap in the phone's native dialog would have no effect.
      const isUnchanged = contacts.some(
        ({ fidelioId, blocked }) => fidelioId === contact?.fidelioId && blocked === contact.blocked,
      );
      return isUnchanged ? state : initial.currentContact;
    })
    .addMatcher(
      isAnyOf(actions.deleteContactFailure, actions.blockContactFailure, actions.unblockContactFailure),
      (state, { error }) => ({
        ...state,
        confirmed: false,
        error,
      }),
    )
    .addMatcher(
      isAnyOf(
        actions.addContactSuccess,
        actions.blockContactSuccess,
        actions.deleteContactSuccess,
        actions.unblockContactSuccess,
      ),
      () => initial.currentContact,
    ),
);

/** Written without Immer, which is slow for conversations with thousands of messages. */
function messages(state = initial.messages, action: Action) {
  if (actions.getMessagesInConversationSuccess.match(action)) {
    const page = action.conversation.messages;
    return page[0] ? mergeConversationMessages(state, page[0].conversationId, page) : state;
  }
  if (actions.sendMessageSuccess.match(action) && action.message.conversationId) {
    return mergeConversationMessages(state, action.message.conversationId, action.message);
  }
  if (actions.leaveConversationSuccess.match(action)) {
    const { [action.conversationId ?? ""]: _left, ...others } = state;
    return others;
  }
  return state;
}

/** Removes the sent message from the input. The guest may have continued to type while the message was being sent. */
const removeSentText = (text: string, sent: string) =>
  text.startsWith(sent) ? text.slice(sent.length).trimStart() : text;

const unsentMessages = createReducer(initial.unsentMessages, (builder) =>
  builder
    .addCase(actions.saveUnsentMessage, (state, { payload: { conversationPartner, messageBody } }) => {
      if (messageBody) state[conversationPartner] = messageBody;
      else delete state[conversationPartner];
    })
    .addCase(actions.sendMessageSuccess, (state, { message: { recipients, encryptedMessage } }) => {
      for (const recipient of recipients) {
        const left = removeSentText(state[recipient] ?? "", encryptedMessage);
        if (left) state[recipient] = left;
        else delete state[recipient];
      }
    }),
);

const unansweredMessages = createReducer(initial.unansweredMessages, (builder) =>
  builder
    .addCase(actions.setUnansweredMessage, (state, { payload: { conversationPartner, message } }) => {
      if (message) state[conversationPartner] = message;
      else delete state[conversationPartner];
    })
    .addCase(actions.sendMessageSuccess, (state, { message: { recipients } }) => {
      for (const recipient of recipients) delete state[recipient];
    }),
);

/** Number of messages that have been fetched since the guest opened the conversation. */
const messagesRetrieved = createReducer(initial.messagesRetrieved, (builder) =>
  builder
    .addCase(actions.startGetAllMessagesInCurrentConversation, () => 0)
    .addCase(actions.atEndOfMessages, (state, { isAtEnd }) => (isAtEnd ? 0 : state))
    .addCase(
      actions.getMessagesInConversationSuccess,
      (state, { conversation }) => state + conversation.messages.length,
    ),
);

/** Whether the history has been loaded, by conversation id. */
const atEndOfMessages = createReducerForAction(
  actions.atEndOfMessages,
  initial.atEndOfMessages,
  (state, { id, isAtEnd }) => ({
    ...state,
    [id]: isAtEnd,
  }),
);

/** Time up to which all messages have been fetched, by conversation id. */
const opened = createReducer(initial.opened, (builder) =>
  builder
    .addCase(actions.openConversation, (state, { id, fetchedUntil }) => ({ ...state, [id]: fetchedUntil }))
    .addCase(actions.leaveConversationSuccess, (state, { conversationId = "" }) => {
      delete state[conversationId];
    }),
);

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
  unansweredMessages,
  messagesRetrieved,
  atEndOfMessages,
  opened,
} satisfies SliceReducers["chat"];
