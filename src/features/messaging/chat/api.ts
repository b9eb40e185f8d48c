import { map } from "rxjs";
import { NETWORK_STATES } from "#core/states";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { isNativePlatform } from "#native/bridge";
import { createApiEpic } from "#net/createApiEpic";
import type { EpicDependencies } from "#net/EpicDependencies";
import { fillPath } from "#net/fillPath";
import { loginSuccess } from "#state/actions/account";
import { appStart } from "#state/actions/app";
import { startGetAllConversations } from "#state/actions/chat";
import { guestLeftPage, routerReplace } from "#state/actions/router";
import { refreshShip } from "#state/actions/ship";
import type { RootState } from "#state/RootState";
import { selectPrincipal } from "#state/selectors/account";
import { selectNetworkState } from "#state/selectors/app";
import type { ChatContact, ChatMessage, Conversation } from "#state/types/chat";
import { selectCurrentConversationId } from "../selectors";
import * as actions from "./actions";

/** Whether chat requests can be sent. They need the guest's id and the ship's network. */
const isOnShip = (_action: unknown, state: RootState) =>
  !!selectPrincipal(state) && selectNetworkState(state) === NETWORK_STATES.SHIP;

const isOnPage = ({ router }: RootState, page: RegExp) => page.test(router.location?.pathname ?? "");
export const isOnConversationPage = (state: RootState) => isOnPage(state, /^\/chat\/conversation\b/i);

export const getConversationsPath = (state: RootState) =>
  fillPath("/chat/v1.0.0/fidelioId/:me/conversations", { me: selectPrincipal(state) });

/** Returns the path of a conversation's messages. `offset` is a query such as `?before=1767225600000`. */
export const getMessagesPath = (state: RootState, conversationId: string, offset = "") =>
  fillPath("/chat/v1.0.0/messagesIn/conversationId/:conversationId/recipientId/:me", {
    conversationId,
    me: selectPrincipal(state),
  }) + offset;

const getAllConversations = createApiEpic({
  name: "getAllConversations",
  triggeringActions: [loginSuccess, appStart, refreshShip, startGetAllConversations, actions.blockContactSuccess],
  apiPath: (_action, state) => getConversationsPath(state),
  options: { filter: isOnShip, throttle: { time: TIME_CONSTANTS.TWO_SECONDS_MS, trailing: true } },
  waitingIdentifier: "GET_ALL_CONVERSATIONS",
  successActionCreator: actions.getAllConversationsSuccess,
  failureActionCreator: actions.getAllConversationsFailure,
});

/** Creates a conversation, or returns the existing one if the two guests have already chatted. */
const createConversation = createApiEpic({
  name: "createConversation",
  triggeringActions: [actions.startCreateConversation],
  apiPath: ({ recipientId }, state) =>
    fillPath("/chat/v1.0.0/conversation/from/:me/to/:recipientId", { me: selectPrincipal(state), recipientId }),
  // Unlike other GET requests, this one changes data. So ignore the second tap of a double tap.
  options: { triggeredBy: "guest", throttle: { time: 300 } },
  waitingIdentifier: "CREATE_CONVERSATION",
  successActionCreator: (conversation: Conversation, state) => [
    actions.createConversationSuccess(conversation),
    // If the guest has left the contacts page, close the conversation. Otherwise, it would open when the guest returns
    // to that page.
    !isOnPage(state, /^\/chat\/(contacts|conversation)\b/i) && actions.setActiveConversation(null),
  ],
  failureActionCreator: actions.createConversationFailure,
});

const leaveConversation = createApiEpic({
  name: "leaveConversation",
  triggeringActions: [actions.startLeaveConversation],
  type: "putJson",
  apiPath: ({ id }, state) =>
    fillPath("/chat/v1.0.0/conversationId/:id/recipientId/:me/remove", { id, me: selectPrincipal(state) }),
  options: { filter: ({ id }) => !!id },
  waitingIdentifier: "LEAVE_CONVERSATION",
  lostReply: ({ id }, state, { getJson }) =>
    getJson(getConversationsPath(state)).pipe(
      map((reply) => {
        const { convoList } = reply as { convoList?: Conversation[] };
        return !convoList?.some((listed) => listed.id === id) && { convoList: [{ id }] };
      }),
    ),
  successActionCreator: (reply: { convoList?: { id: string }[] }) => actions.leaveConversationSuccess(reply),
  failureActionCreator: actions.leaveConversationFailure,
});

/**
 * Returns the action to dispatch when the server can't find a conversation. If the guest followed an outdated link, the
 * app returns to the list. A new conversation stays open, because the server doesn't store it until its first message
 * arrives.
 */
const getMissingConversationAction = ({ chat }: RootState, conversationId: string) =>
  chat.currentConversation.participants.length ? actions.atEndOfMessages(conversationId, true) : routerReplace("/chat");

const getMessagesInConversation = createApiEpic({
  name: "getMessagesInConversation",
  triggeringActions: [actions.startGetMessagesInConversation],
  apiPath: ({ conversationId, offsetTime, direction }, state) => {
    const hasOffset = typeof offsetTime === "number";
    return getMessagesPath(
      state,
      conversationId,
      hasOffset ? `?${direction === "after" ? "after" : "before"}=${offsetTime}` : "",
    );
  },
  options: {
    filter: isOnShip,
    throttle: { throttleUrlTime: true },
    // The server marks messages as read when it returns them. Don't request them while the phone's app is in the
    // background, because the guest is only notified if the number of unread messages rises.
    delayWhen: () => !isNativePlatform() || !document.hidden,
  },
  waitingIdentifier: "GET_MESSAGES_IN_CONVERSATION",
  successActionCreator: ({ messages }: { messages: ChatMessage[] }, _state, { conversationId, direction }) =>
    actions.getMessagesInConversationSuccess({ messages, direction, id: conversationId }),
  failureActionCreator: (error, state, { conversationId }) => [
    actions.getMessagesInConversationFailure(error),
    error.status === 404 &&
      conversationId === selectCurrentConversationId(state) &&
      getMissingConversationAction(state, conversationId),
  ],
});

const getContactsPath = (state: RootState) =>
  fillPath("/chat/v1.0.0/fidelioId/:me/contacts", { me: selectPrincipal(state) });

/**
 * Creates a `lostReply` function, which is called when the response to a contact change was lost. It reloads the
 * contacts, and returns them if they show that the change was made.
 */
const confirmContactChange =
  (isChangeApplied: (contact?: ChatContact) => boolean) =>
  ({ contactId }: { contactId: string }, state: RootState, { getJson }: EpicDependencies) =>
    getJson(getContactsPath(state)).pipe(
      map((reply) => {
        const contacts = reply as ChatContact[];
        return isChangeApplied(contacts.find(({ fidelioId }) => fidelioId === contactId)) && contacts;
      }),
    );

const getContacts = createApiEpic({
  name: "getContacts",
  triggeringActions: [actions.startGetContacts],
  apiPath: (_action, state) => getContactsPath(state),
  // This throttle ends when a request fails, so the guest can retry right away.
  options: { filter: isOnShip, throttle: { throttleUrlTime: TIME_CONSTANTS.FIVE_SECONDS_MS } },
  // Cancel the request when a contact changes. A response that was sent before the change would restore the old list.
  cancellingActions: [
    actions.addContactSuccess,
    actions.deleteContactSuccess,
    actions.blockContactSuccess,
    actions.unblockContactSuccess,
  ],
  waitingIdentifier: "GET_CONTACTS",
  successActionCreator: actions.getContactsSuccess,
  failureActionCreator: actions.getContactsFailure,
});

/**
 * Reloads the contacts after the guest blocks or unblocks someone, or is registered for chat. The reducers don't store
 * the responses to those requests. `getContacts` can't do this, because its throttle could drop the request.
 */
const refetchContactsEpic = createApiEpic({
  name: "getChangedContacts",
  triggeringActions: [actions.blockContactSuccess, actions.unblockContactSuccess, actions.chatRegisterSuccess],
  apiPath: (_action, state) => getContactsPath(state),
  options: { filter: isOnShip, throttle: { time: 0 } },
  waitingIdentifier: "GET_CONTACTS",
  successActionCreator: actions.getContactsSuccess,
});

const addContact = createApiEpic({
  name: "addContact",
  triggeringActions: [actions.startAddContact],
  type: "putJson",
  apiPath: ({ contactId, allowBlocked = false }, state) =>
    fillPath("/chat/v1.0.0/fidelioId/:me/contacts/:contactId?allowBlocked=:allowBlocked", {
      me: selectPrincipal(state),
      contactId,
      allowBlocked,
    }),
  waitingIdentifier: "ADD_CONTACT",
  lostReply: confirmContactChange((contact) => !!contact),
  successActionCreator: (contacts: ChatContact[], _state, { contactId }) =>
    actions.addContactSuccess(contacts, contactId),
  failureActionCreator: actions.addContactFailure,
});

const deleteContact = createApiEpic({
  name: "deleteContact",
  triggeringActions: [actions.startDeleteContact],
  type: "deleteJson",
  apiPath: ({ contactId }, state) =>
    fillPath("/chat/v1.0.0/fidelioId/:me/contacts/:contactId", { me: selectPrincipal(state), contactId }),
  waitingIdentifier: "DELETE_CONTACT",
  lostReply: confirmContactChange((contact) => !contact),
  successActionCreator: actions.deleteContactSuccess,
  failureActionCreator: actions.deleteContactFailure,
});

const blockContact = createApiEpic({
  name: "blockContact",
  triggeringActions: [actions.startBlockContact],
  type: "putJson",
  apiPath: ({ contactId }, state) =>
    fillPath("/chat/v1.0.0/blockerId/:me/blockeeId/:contactId/block", { me: selectPrincipal(state), contactId }),
  waitingIdentifier: "BLOCK_CONTACT",
  lostReply: confirmContactChange((contact) => !!contact?.blocked),
  successActionCreator: actions.blockContactSuccess,
  failureActionCreator: actions.blockContactFailure,
});

const unblockContact = createApiEpic({
  name: "unblockContact",
  triggeringActions: [actions.startUnblockContact],
  type: "putJson",
  apiPath: ({ contactId }, state) =>
    fillPath("/chat/v1.0.0/blockerId/:me/blockeeId/:contactId/unblock", { me: selectPrincipal(state), contactId }),
  waitingIdentifier: "UNBLOCK_CONTACT",
  lostReply: confirmContactChange((contact) => contact?.blocked === false),
  successActionCreator: actions.unblockContactSuccess,
  failureActionCreator: actions.unblockContactFailure,
});

const searchChatUsers = createApiEpic({
  name: "searchChatUsers",
  triggeringActions: [actions.startSearchChatUsers],
  apiPath: ({ payload }) => fillPath("/chat/v1.0.0/users?match=:match", { match: payload }),
  options: { triggeredBy: "guest" },
  // Ignore results that arrive after the guest has left the page. Otherwise, they would replace the list of
  // conversations.
  cancellingActions: [actions.clearChatSearch, guestLeftPage],
  waitingIdentifier: "SEARCH_CHAT_USERS",
  successActionCreator: actions.searchUsersSuccess,
  failureActionCreator: actions.searchUsersFailure,
});

/** Loads the guest's own data from the chat server. Nothing dispatches the triggering action. */
const getChatUser = createApiEpic({
  name: "getChatUser",
  triggeringActions: [actions.startGetChatUser],
  apiPath: (_action, state) => fillPath("/chat/v1.0.0/fidelioId/:me", { me: selectPrincipal(state) }),
  options: { filter: isOnShip },
  waitingIdentifier: "GET_CHAT_USER",
  successActionCreator: actions.getChatUserSuccess,
  failureActionCreator: actions.getChatUserFailure,
});

export const chatCalls = [
  getAllConversations,
  createConversation,
  leaveConversation,
  getMessagesInConversation,
  getContacts,
  refetchContactsEpic,
  addContact,
  deleteContact,
  blockContact,
  unblockContact,
  searchChatUsers,
  getChatUser,
];
