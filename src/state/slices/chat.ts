import { createReducer } from "@reduxjs/toolkit";
import {
  addContactSuccess,
  atEndOfMessages as atEndOfMessagesAction,
  blockContactSuccess,
  clearChatSearch,
  deleteContactSuccess,
  getContactsSuccess,
  getMessagesInConversationSuccess,
  leaveConversationSuccess,
  openConversation,
  searchUsersSuccess,
  setChatNotified,
  setSelectedChatItem,
} from "../actions/chat";
import { initialState } from "../initialState";
import { reduceOn } from "../reduceOn";
import type { Slices } from "../Slices";

const initial = initialState.chat;

const contacts = createReducer(initial.contacts, (builder) =>
  builder
    .addCase(getContactsSuccess, (_, action) => action.contacts)
    .addCase(addContactSuccess, (_, action) => action.contacts)
    .addCase(deleteContactSuccess, (_, action) => action.contacts),
);

const selectedChatItem = createReducer(initial.selectedChatItem, (builder) =>
  builder
    .addCase(setSelectedChatItem, (_, { id }) => id)
    .addCase(leaveConversationSuccess, () => null)
    .addCase(blockContactSuccess, () => null),
);

const notified = reduceOn(setChatNotified, initial.notified, (_, { id, count }) => ({ id, count }));

const contactSearchResults = createReducer(initial.contactSearchResults, (builder) =>
  builder.addCase(searchUsersSuccess, (_, { users }) => users).addCase(clearChatSearch, () => []),
);

/** How many messages of the open conversation were fetched so far. */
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

export const chat = {
  contacts,
  selectedChatItem,
  notified,
  contactSearchResults,
  messagesRetrieved,
  atEndOfMessages,
  opened,
} satisfies Slices["chat"];
