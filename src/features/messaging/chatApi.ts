import { map } from "rxjs";
import { NETWORK_STATES } from "#core/states";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { createApiEpic } from "#net/createApiEpic";
import type { EpicDependencies } from "#net/EpicDependencies";
import { fillPath } from "#net/fillPath";
import type { FoundReply } from "#net/findLostReply";
import { loginSuccess } from "#state/actions/account";
import { appStart } from "#state/actions/app";
import { startGetAllConversations } from "#state/actions/chat";
import { pageLeft, routerReplace } from "#state/actions/router";
import { refreshShip } from "#state/actions/ship";
import type { RootState } from "#state/RootState";
import { selectPrincipal } from "#state/selectors/account";
import { selectNetworkState } from "#state/selectors/app";
import { selectConversationPartner, selectCurrentConversationId } from "#state/selectors/chat";
import type { ChatContact, ChatMessage, Conversation } from "#state/shapes/chat";
import {
  addContactFailure,
  addContactSuccess,
  atEndOfMessages,
  blockContactFailure,
  blockContactSuccess,
  chatInputBoxCleared,
  chatRegisterSuccess,
  clearChatSearch,
  createConversationFailure,
  createConversationSuccess,
  deleteContactFailure,
  deleteContactSuccess,
  getAllConversationsFailure,
  getAllConversationsSuccess,
  getChatUserFailure,
  getChatUserSuccess,
  getContactsFailure,
  getContactsSuccess,
  getMessagesInConversationFailure,
  getMessagesInConversationSuccess,
  leaveConversationFailure,
  leaveConversationSuccess,
  searchUsersFailure,
  searchUsersSuccess,
  sendMessageFailure,
  sendMessageSuccess,
  setActiveConversation,
  startAddContact,
  startBlockContact,
  startCreateConversation,
  startDeleteContact,
  startGetChatUser,
  startGetContacts,
  startGetMessagesInConversation,
  startLeaveConversation,
  startSearchChatUsers,
  startSendMessage,
  startUnblockContact,
  unblockContactFailure,
  unblockContactSuccess,
} from "./chatActions";

/** The chat is the ship's own. */
const isOnShip = (_action: unknown, state: RootState) =>
  !!selectPrincipal(state) && selectNetworkState(state) === NETWORK_STATES.SHIP;

/** Two quick taps are one, but the next thing that the guest does isn't swallowed. */
const byTap = { throttle: { time: 300 } };

const isOnPage = ({ router }: RootState, page: RegExp) => page.test(router.location?.pathname ?? "");

const conversationsPath = (state: RootState) =>
  fillPath("/chat/v1.0.0/fidelioId/:me/conversations", { me: selectPrincipal(state) });

/** `offset` is the query that tells older from newer messages. */
export const messagesPath = (state: RootState, conversationId: string, offset = "") =>
  fillPath("/chat/v1.0.0/messagesIn/conversationId/:conversationId/recipientId/:me", {
    conversationId,
    me: selectPrincipal(state),
  }) + offset;

const getAllConversations = createApiEpic({
  name: "getAllConversations",
  triggeringActions: [loginSuccess, appStart, refreshShip, startGetAllConversations, blockContactSuccess],
  apiPath: (_action, state) => conversationsPath(state),
  options: { filter: isOnShip, throttle: { time: TIME_CONSTANTS.TWO_SECONDS_MS, trailing: true } },
  waitingIdentifier: "GET_ALL_CONVERSATIONS",
  successActionCreator: getAllConversationsSuccess,
  failureActionCreator: getAllConversationsFailure,
});

/** A new one, or the one that the two have had all along. */
const createConversation = createApiEpic({
  name: "createConversation",
  triggeringActions: [startCreateConversation],
  apiPath: ({ recipientId }, state) =>
    fillPath("/chat/v1.0.0/conversation/from/:me/to/:recipientId", { me: selectPrincipal(state), recipientId }),
  options: byTap,
  waitingIdentifier: "CREATE_CONVERSATION",
  successActionCreator: (conversation: Conversation, state) => [
    createConversationSuccess(conversation),
    // Else it would open as soon as the guest comes back to the contacts.
    !isOnPage(state, /^\/chat\/(contacts|conversation)\b/i) && setActiveConversation(null),
  ],
  failureActionCreator: createConversationFailure,
});

const leaveConversation = createApiEpic({
  name: "leaveConversation",
  triggeringActions: [startLeaveConversation],
  type: "putJson",
  apiPath: ({ id }, state) =>
    fillPath("/chat/v1.0.0/conversationId/:id/recipientId/:me/remove", { id, me: selectPrincipal(state) }),
  options: { ...byTap, filter: ({ id }) => !!id },
  waitingIdentifier: "LEAVE_CONVERSATION",
  successActionCreator: (reply: { convoList?: Conversation[] }) => leaveConversationSuccess(reply),
  failureActionCreator: leaveConversationFailure,
});

/** A link may lead to a conversation that isn't there any more. One that was just begun isn't there yet. */
const leaveMissing = ({ chat }: RootState, conversationId: string) =>
  chat.currentConversation.participants.length ? atEndOfMessages(conversationId, true) : routerReplace("/chat");

const getMessagesInConversation = createApiEpic({
  name: "getMessagesInConversation",
  triggeringActions: [startGetMessagesInConversation],
  apiPath: ({ conversationId, offsetTime, direction }, state) => {
    const isOffset = typeof offsetTime === "number";
    return messagesPath(
      state,
      conversationId,
      isOffset ? `?${direction === "after" ? "after" : "before"}=${offsetTime}` : "",
    );
  },
  options: { throttle: { throttleUrlTime: true } },
  waitingIdentifier: "GET_MESSAGES_IN_CONVERSATION",
  successActionCreator: ({ messages }: { messages: ChatMessage[] }, _state, { conversationId, direction }) =>
    getMessagesInConversationSuccess({ messages, direction, id: conversationId }),
  failureActionCreator: (error, state, { conversationId }) => [
    getMessagesInConversationFailure(error),
    error.status === 404 &&
      conversationId === selectCurrentConversationId(state) &&
      leaveMissing(state, conversationId),
  ],
});

/** `chatEpics` send it, so that no message gets lost or goes out twice; they know where to look for one. */
export const createSendMessage = (
  lostReply: (action: ReturnType<typeof startSendMessage>) => FoundReply<ChatMessage>,
) =>
  createApiEpic({
    name: "sendMessage",
    triggeringActions: [startSendMessage],
    type: "postJson",
    apiPath: "/chat/v1.0.0/send",
    apiOptions: ({ conversationPartner, messageBody }, state) => {
      const me = selectPrincipal(state);
      // The guest may be with somebody else by now.
      const isWithPartner = selectConversationPartner(state) === conversationPartner;
      const body = {
        conversationId: (isWithPartner && selectCurrentConversationId(state)) || undefined,
        encryptedMessage: messageBody,
        recipients: [me, conversationPartner],
        senderId: me,
      };
      return { headers: { "Content-Type": "application/json" }, body: JSON.stringify(body, null, 2) };
    },
    waitingIdentifier: "SEND_MESSAGE",
    lostReply,
    successActionCreator: (message: ChatMessage, state) => [
      sendMessageSuccess(message),
      ...(isOnPage(state, /^\/chat\/conversation\b/i) ? [] : [setActiveConversation(null), chatInputBoxCleared()]),
    ],
    failureActionCreator: sendMessageFailure,
  });

const contactsPath = (state: RootState) =>
  fillPath("/chat/v1.0.0/fidelioId/:me/contacts", { me: selectPrincipal(state) });

/** For a change whose answer got lost: the guest's contacts, if they show that it was made. */
const contactsIf =
  (isMade: (contact?: ChatContact) => boolean) =>
  ({ contactId }: { contactId: string }, state: RootState, { getJson }: EpicDependencies) =>
    getJson(contactsPath(state)).pipe(
      map((reply) => {
        const contacts = reply as ChatContact[];
        return isMade(contacts.find(({ fidelioId }) => fidelioId === contactId)) && contacts;
      }),
    );

const getContacts = createApiEpic({
  name: "getContacts",
  triggeringActions: [startGetContacts],
  apiPath: (_action, state) => contactsPath(state),
  options: { filter: isOnShip },
  // An answer from before would bring the former list back.
  cancellingActions: [addContactSuccess, deleteContactSuccess, blockContactSuccess, unblockContactSuccess],
  waitingIdentifier: "GET_CONTACTS",
  successActionCreator: getContactsSuccess,
  failureActionCreator: getContactsFailure,
});

/** The only way to learn who is blocked now or whom a new guest knows, so it can't wait for the former call's time. */
const getChangedContacts = createApiEpic({
  name: "getChangedContacts",
  triggeringActions: [blockContactSuccess, unblockContactSuccess, chatRegisterSuccess],
  apiPath: (_action, state) => contactsPath(state),
  options: { filter: isOnShip, throttle: { time: 0 } },
  waitingIdentifier: "GET_CONTACTS",
  successActionCreator: getContactsSuccess,
});

const addContact = createApiEpic({
  name: "addContact",
  triggeringActions: [startAddContact],
  type: "putJson",
  apiPath: ({ contactId, allowBlocked = false }, state) =>
    fillPath("/chat/v1.0.0/fidelioId/:me/contacts/:contactId?allowBlocked=:allowBlocked", {
      me: selectPrincipal(state),
      contactId,
      allowBlocked,
    }),
  options: byTap,
  waitingIdentifier: "ADD_CONTACT",
  lostReply: contactsIf((contact) => !!contact),
  successActionCreator: (contacts: ChatContact[], _state, { contactId }) => addContactSuccess(contacts, contactId),
  failureActionCreator: addContactFailure,
});

const deleteContact = createApiEpic({
  name: "deleteContact",
  triggeringActions: [startDeleteContact],
  type: "deleteJson",
  apiPath: ({ contactId }, state) =>
    fillPath("/chat/v1.0.0/fidelioId/:me/contacts/:contactId", { me: selectPrincipal(state), contactId }),
  options: byTap,
  waitingIdentifier: "DELETE_CONTACT",
  lostReply: contactsIf((contact) => !contact),
  successActionCreator: deleteContactSuccess,
  failureActionCreator: deleteContactFailure,
});

const blockContact = createApiEpic({
  name: "blockContact",
  triggeringActions: [startBlockContact],
  type: "putJson",
  apiPath: ({ contactId }, state) =>
    fillPath("/chat/v1.0.0/blockerId/:me/blockeeId/:contactId/block", { me: selectPrincipal(state), contactId }),
  options: byTap,
  waitingIdentifier: "BLOCK_CONTACT",
  lostReply: contactsIf((contact) => !!contact?.blocked),
  successActionCreator: blockContactSuccess,
  failureActionCreator: blockContactFailure,
});

const unblockContact = createApiEpic({
  name: "unblockContact",
  triggeringActions: [startUnblockContact],
  type: "putJson",
  apiPath: ({ contactId }, state) =>
    fillPath("/chat/v1.0.0/blockerId/:me/blockeeId/:contactId/unblock", { me: selectPrincipal(state), contactId }),
  options: byTap,
  waitingIdentifier: "UNBLOCK_CONTACT",
  lostReply: contactsIf((contact) => contact?.blocked === false),
  successActionCreator: unblockContactSuccess,
  failureActionCreator: unblockContactFailure,
});

const searchChatUsers = createApiEpic({
  name: "searchChatUsers",
  triggeringActions: [startSearchChatUsers],
  apiPath: ({ payload }) => fillPath("/chat/v1.0.0/users?match=:match", { match: payload }),
  options: byTap,
  // An answer to a guest who has left would show in place of the messages.
  cancellingActions: [clearChatSearch, pageLeft],
  waitingIdentifier: "SEARCH_CHAT_USERS",
  successActionCreator: searchUsersSuccess,
  failureActionCreator: searchUsersFailure,
});

const getChatUser = createApiEpic({
  name: "getChatUser",
  triggeringActions: [startGetChatUser],
  apiPath: (_action, state) => fillPath("/chat/v1.0.0/fidelioId/:me", { me: selectPrincipal(state) }),
  options: { filter: isOnShip },
  waitingIdentifier: "GET_CHAT_USER",
  successActionCreator: getChatUserSuccess,
  failureActionCreator: getChatUserFailure,
});

export const chatCalls = [
  getAllConversations,
  createConversation,
  leaveConversation,
  getMessagesInConversation,
  getContacts,
  getChangedContacts,
  addContact,
  deleteContact,
  blockContact,
  unblockContact,
  searchChatUsers,
  getChatUser,
];
