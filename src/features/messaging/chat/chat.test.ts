import type { Action } from "@reduxjs/toolkit";
import { delay, map, type Observable, of, throwError, timer } from "rxjs";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { intl } from "#brand/intl";
import { createEpicTestStore } from "#net/createEpicTestStore";
import type { RequestOptions } from "#net/RequestOptions";
import { logout } from "#state/actions/account";
import { resetStateOnVersionChange } from "#state/actions/app";
import { chatWebsocketMessageReceived, startGetAllConversations } from "#state/actions/chat";
import { updateNetworkState } from "#state/actions/network";
import { guestLeftPage, routerReplace } from "#state/actions/router";
import { combineSliceReducers } from "#state/combineSliceReducers";
import { initialState } from "#state/initialState";
import type { RootState } from "#state/RootState";
import { reducers as sharedReducers } from "#state/slices/reducers";
import type { ChatMessage, Conversation } from "#state/types/chat";
import {
  atEndOfMessages,
  blockContactFailure,
  blockContactSuccess,
  chatContactAction,
  chatContactSelected,
  createConversationSuccess,
  deleteContactSuccess,
  getAllConversationsSuccess,
  getContactsSuccess,
  getMessagesInConversationSuccess,
  getSendMessageWaitingIdentifier,
  leaveConversationSuccess,
  saveUnsentMessage,
  searchUsersFailure,
  searchUsersSuccess,
  sendMessageFailure,
  sendMessageSuccess,
  setActiveConversation,
  startBlockContact,
  startCreateConversation,
  startGetAllMessagesInCurrentConversation,
  startGetContacts,
  startGetMessagesInConversation,
  startLeaveConversation,
  startSearchChatUsers,
  submitMessage,
  toggleChatMode,
} from "./actions";
import { chatEpics } from "./epics";
import { chatReducers } from "./reducers";

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const reduceChat = combineSliceReducers("chat", [{ chat: chatReducers }]);
const reduceApp = combineSliceReducers("app", [sharedReducers]);
const getChatStateAfter = (...actions: Action[]) => actions.reduce(reduceChat, undefined) as RootState["chat"];

const createMessage = (sentAt: number, conversationId = "C", senderId = "you"): ChatMessage => ({
  id: `${conversationId}${sentAt}`,
  conversationId,
  encryptedMessage: `At ${sentAt}`,
  senderId,
  recipients: ["me", "you"],
  sentAt,
});
const createConversation = (id: string, lastMessage?: ChatMessage): Conversation => ({
  id,
  participants: ["me", "you"],
  owner: "me",
  lastMessage,
});
const createConversationsSuccess = (
  unreadCountMap: Record<string, number>,
  convoList = [createConversation("C"), createConversation("D")],
) => getAllConversationsSuccess({ convoList, unreadCountMap, userMap: {} });
const contact = { fidelioId: "you", name: "You | There" };

test("reads the deleted conversation's id from the first entry in the response", () => {
  expect(leaveConversationSuccess({ convoList: [{ id: "c7" }, { id: "c8" }] }).conversationId).toBe("c7");
  expect(leaveConversationSuccess().conversationId).toBeUndefined();
});

test.each<[string, Action[], (chat: RootState["chat"]) => unknown, unknown]>([
  [
    "stores a message from another conversation without opening that conversation",
    [setActiveConversation("D"), sendMessageSuccess(createMessage(1))],
    ({ currentConversation: { id }, messages }) => [id, messages.C?.length],
    ["D", 1],
  ],
  [
    "keeps the open chat conversation when another conversation is created",
    [setActiveConversation("D"), createConversationSuccess(createConversation("C"))],
    ({ currentConversation: { id, createdId } }) => [id, createdId],
    ["D", null],
  ],
  [
    "opens a new conversation even if the previous conversation's id is still stored",
    [
      setActiveConversation("D"),
      startCreateConversation({ recipientId: "you" }),
      createConversationSuccess(createConversation("C")),
    ],
    ({ currentConversation: { id, createdId } }) => [id, createdId],
    ["C", "C"],
  ],
  [
    "clears the participants when the guest opens another conversation",
    [createConversationSuccess(createConversation("C")), setActiveConversation(null), setActiveConversation("D")],
    ({ currentConversation: { participants } }) => participants,
    [],
  ],
  [
    "replaces chat messages with the same id, but not those with the same time",
    [
      getMessagesInConversationSuccess({ id: "C", messages: [createMessage(2), createMessage(1)] }),
      getMessagesInConversationSuccess({
        id: "C",
        messages: [
          { ...createMessage(2), encryptedMessage: "Newer" },
          { ...createMessage(1), id: "other" },
        ],
      }),
    ],
    ({ messages }) => messages.C?.map(({ id, encryptedMessage }) => `${id} ${encryptedMessage}`),
    ["C1 At 1", "other At 1", "C2 Newer"],
  ],
  [
    "doesn't duplicate messages that were sent at the same time",
    [
      getMessagesInConversationSuccess({ id: "C", messages: [createMessage(1), { ...createMessage(1), id: "other" }] }),
      getMessagesInConversationSuccess({ id: "C", messages: [{ ...createMessage(1), id: "other" }, createMessage(1)] }),
    ],
    ({ messages }) => messages.C?.map(({ id }) => id),
    ["C1", "other"],
  ],
  [
    "adds a new conversation to the list after its first message has been sent",
    [sendMessageSuccess(createMessage(1, "N", "me"))],
    ({ conversations }) => [
      conversations.convoList?.length,
      conversations.unreadCountMap,
      Object.keys(conversations.userMap),
    ],
    [1, { N: 0 }, ["you"]],
  ],
  [
    "removes a conversation from the list after the guest has deleted it",
    [
      createConversationsSuccess({ C: 0, D: 1 }),
      setActiveConversation("C"),
      leaveConversationSuccess({ convoList: [{ id: "C" }] }),
    ],
    ({ conversations, currentConversation }) => [conversations.unreadCountMap, currentConversation.id],
    [{ D: 1 }, null],
  ],
  [
    "accepts chat responses with missing lists",
    [
      getContactsSuccess([contact]),
      deleteContactSuccess(204 as never),
      getAllConversationsSuccess({}),
      getMessagesInConversationSuccess({ id: "C" } as never),
    ],
    ({ contacts, conversations, messagesRetrieved }) => [contacts, conversations, messagesRetrieved],
    [[contact], { convoList: [], unreadCountMap: {}, userMap: {} }, 0],
  ],
  [
    "ignores a contact action when no contact is selected",
    [chatContactAction("BLOCK")],
    ({ currentContact }) => currentContact.actionType,
    null,
  ],
  [
    "keeps the dialog open and stores the error when blocking a contact fails",
    [chatContactSelected(contact), chatContactAction("BLOCK"), blockContactFailure("no")],
    ({ chatMode, currentContact: { actionType, error } }) => [chatMode, actionType, error],
    ["BLOCK_CONTACT_FAILURE", "BLOCK", "no"],
  ],
  [
    "keeps the dialog for unblocking the chat partner open when the contact list is reloaded",
    [chatContactSelected("you"), chatContactAction("UNBLOCK"), getContactsSuccess([{ ...contact, blocked: true }])],
    ({ currentContact: { actionType } }) => actionType,
    "UNBLOCK",
  ],
  [
    "closes the dialog of the last session when the app starts",
    [chatContactSelected(contact), chatContactAction("DELETE"), resetStateOnVersionChange()],
    ({ currentContact: { actionType } }) => actionType,
    null,
  ],
  [
    "reports that a contact search found no one",
    [searchUsersFailure({ status: 404 })],
    ({ chatMode }) => chatMode,
    "SEARCH_FAILURE",
  ],
  [
    "keeps the current chat mode when a contact search fails with a server error",
    [toggleChatMode(), searchUsersFailure({ status: 500 })],
    ({ chatMode }) => chatMode,
    "EDIT",
  ],
  [
    "clears the recipient's message input after the message has been sent",
    [
      saveUnsentMessage({ conversationPartner: "you", messageBody: "At 1" }),
      saveUnsentMessage({ conversationPartner: "he", messageBody: "At 1" }),
      sendMessageSuccess(createMessage(1)),
    ],
    ({ unsentMessages }) => unsentMessages,
    { he: "At 1" },
  ],
  [
    "keeps text that the guest typed while a message was being sent",
    [
      saveUnsentMessage({ conversationPartner: "you", messageBody: "At 1\nor at 2" }),
      sendMessageSuccess(createMessage(1)),
      sendMessageSuccess(createMessage(1)),
    ],
    ({ unsentMessages }) => unsentMessages,
    { you: "or at 2" },
  ],
])("%s", (_, actions, select, expected) => expect(select(getChatStateAfter(...actions))).toEqual(expected));

/** Runs the chat epics with a simulated server, which has the messages in `history` and responds after 100 ms. */
function runEpics({
  history = [] as ChatMessage[],
  contactsStatus = 200,
  isFailing = (): boolean => false,
  isListFailing = (): boolean => false,
  failure = {},
  isBlocked = false,
  lostResponseCount = 0,
  chat = initialState.chat,
} = {}) {
  const requests: string[] = [];
  /** Messages that the server has returned, and therefore counts as read. */
  const deliveredMessages = new Set<ChatMessage>();
  const unread: Record<string, number> = {};
  const page = (query: URLSearchParams) =>
    history
      .filter(({ sentAt }) => sentAt < Number(query.get("before") ?? Number.POSITIVE_INFINITY))
      .filter(({ sentAt }) => sentAt > Number(query.get("after") ?? 0))
      .slice(-25)
      .reverse();
  const respond = (path: string): Observable<unknown> => {
    const [, place = "", query] = /v1\.0\.0(\/[^?]*)\??(.*)/.exec(path) ?? [];
    if (place.endsWith("/conversations")) {
      if (isListFailing()) return throwError(() => failure);
      return of({
        convoList: [createConversation("C", history.at(-1)), createConversation("D")],
        unreadCountMap: { ...unread },
        userMap: {},
      });
    }
    requests.push(place.split("/")[1] === "messagesIn" ? `messages ${query}`.trim() : place);
    if (place.endsWith("/contacts"))
      return contactsStatus === 200
        ? of([{ ...contact, blocked: isBlocked }])
        : throwError(() => ({ status: contactsStatus }));
    if (isFailing()) return throwError(() => failure);
    delete unread.C;
    const messages = page(new URLSearchParams(query));
    for (const delivered of messages) deliveredMessages.add(delivered);
    return of({ messages });
  };
  const sent: string[] = [];
  const post = (path: string, options?: RequestOptions): Observable<unknown> => {
    const { encryptedMessage } = JSON.parse(String(options?.body));
    sent.push(encryptedMessage ?? path);
    // If the partner has blocked the guest, the server returns no other recipient.
    const arrived = { ...createMessage(1000 + sent.length, "C", "me"), encryptedMessage, recipients: ["me"] };
    history.push(arrived);
    return timer(100).pipe(
      map(() => {
        if (sent.length <= lostResponseCount) throw failure;
        return arrived;
      }),
    );
  };
  const driven = createEpicTestStore(
    chatEpics,
    {
      getJson: (path) => respond(path).pipe(delay(100)),
      putJson: () => (isFailing() ? throwError(() => failure) : of([contact])),
      postJson: post,
      getIntl: () => intl,
    },
    (state, action) => ({ ...state, app: reduceApp(state.app, action), chat: reduceChat(state.chat, action) }),
  );
  driven.setState((state) => ({
    ...state,
    chat,
    app: { ...state.app, network: "SHIP" },
    account: { ...state.account, user: { ...state.account.user, principal: "me" } },
  }));
  const open = async (id: string | null) => {
    const pathname = id ? `/chat/conversation/${id}` : "/chat";
    driven.setState((state) => ({ ...state, router: { location: { pathname, search: "", hash: "" } } }) as RootState);
    driven.dispatch(setActiveConversation(id));
    if (id) driven.dispatch(startGetAllMessagesInCurrentConversation());
  };
  const shown = (): ChatMessage[] => driven.getState().chat.messages.C ?? [];
  const newestShown = () => shown().at(-1)?.sentAt;
  /** Number of messages on the server that the app doesn't have yet. */
  const missing = () => history.filter(({ id }) => !shown().some((stored) => stored.id === id)).length;
  const types = () => driven.emitted.map(([, { type }]) => type);
  return { ...driven, deliveredMessages, missing, newestShown, open, requests, sent, types, unread };
}

type OpenedChat = ReturnType<typeof runEpics> & { history: ChatMessage[] };

const createMessages = (count: number) => Array.from({ length: count }, (_, index) => createMessage(index + 1));

test("requests only new chat messages once the whole history has been loaded", async () => {
  const history = createMessages(60);
  const { open, requests, unread, dispatch } = runEpics({ history });
  await open("C");
  await vi.advanceTimersByTimeAsync(3000);
  expect(requests).toEqual(["messages", "messages before=36", "messages before=11"]);
  await open(null);
  await open("C");
  await vi.advanceTimersByTimeAsync(3000);
  expect(requests).toHaveLength(3);

  history.push(createMessage(61));
  unread.C = 1;
  dispatch(chatWebsocketMessageReceived({ messageCount: 1, unreadMap: { C: 1 }, conversationId: "C" }));
  dispatch(chatWebsocketMessageReceived({ messageCount: 1, unreadMap: { C: 1, D: 1 }, conversationId: "D" }));
  await vi.advanceTimersByTimeAsync(3000);
  expect(requests.slice(3)).toEqual(["messages after=60"]);
});

test("loads the right chat messages when the guest switches conversations during a request", async () => {
  const { open, requests } = runEpics({ history: createMessages(60) });
  await open("C");
  await vi.advanceTimersByTimeAsync(50);
  await open("D");
  await vi.advanceTimersByTimeAsync(3000);
  expect(requests.slice(0, 2)).toEqual(["messages", "messages"]);
  await open("C");
  await vi.advanceTimersByTimeAsync(3000);
  expect(requests.slice(-3)).toEqual(["messages", "messages before=36", "messages before=11"]);
});

test("resumes loading chat messages when the guest reopens the conversation", async () => {
  const history = createMessages(30);
  const { open, missing, requests, unread, dispatch } = runEpics({ history });
  const add = (count: number) =>
    history.push(...Array.from({ length: count }, (_, index) => createMessage(history.length + index + 1, "C", "me")));
  await open("C");
  await vi.advanceTimersByTimeAsync(3000);

  add(60);
  dispatch(startGetAllConversations());
  await vi.advanceTimersByTimeAsync(3000);
  expect(missing()).toBe(0);
  expect(requests.slice(2)).toEqual(["messages after=30", "messages before=66", "messages before=41"]);

  add(60);
  unread.C = 1;
  dispatch(startGetAllConversations());
  while (missing() === 60) await vi.advanceTimersByTimeAsync(50);
  await open(null);
  await vi.advanceTimersByTimeAsync(3000);
  expect(missing()).toBe(10);
  await open("C");
  await vi.advanceTimersByTimeAsync(3000);
  expect(missing()).toBe(0);
});

test.each([
  ["empty when first opened", 0, () => {}],
  [
    "deleted",
    3,
    ({ dispatch, history }: OpenedChat) => {
      dispatch(leaveConversationSuccess({ convoList: [{ id: "C" }] }));
      history.length = 0;
    },
  ],
  [
    "left while new messages were loading",
    3,
    async ({ dispatch, history, open }: OpenedChat) => {
      history.push(...createMessages(60).slice(3));
      dispatch(chatWebsocketMessageReceived({ messageCount: 57, unreadMap: { C: 57 }, conversationId: "C" }));
      await vi.advanceTimersByTimeAsync(50);
      await open(null);
      await vi.advanceTimersByTimeAsync(3000);
    },
  ],
])("loads all chat messages from another device if the conversation was %s", async (_, count, interrupt) => {
  const history = createMessages(count);
  const before = runEpics({ history });
  await before.open("C");
  await vi.advanceTimersByTimeAsync(3000);
  await interrupt({ ...before, history });
  history.push(...createMessages(130).slice(100));

  const { missing, open } = runEpics({ history, chat: before.getState().chat });
  await open("C");
  await vi.advanceTimersByTimeAsync(6000);
  expect(missing()).toBe(0);
});

test("doesn't load the last session's chat conversation while another page is open", async () => {
  const chat = getChatStateAfter(setActiveConversation("C"), atEndOfMessages("C", true));
  const { dispatch, requests, unread } = runEpics({ history: createMessages(3), chat });
  unread.C = 3;
  dispatch(resetStateOnVersionChange());
  dispatch(startGetAllConversations());
  await vi.advanceTimersByTimeAsync(3000);
  expect(requests).toEqual([]);
});

test("redirects an outdated conversation link to the list of conversations", async () => {
  const { open, dispatch, types } = runEpics({ isFailing: () => true, failure: { status: 404 } });
  dispatch(createConversationSuccess(createConversation("C")));
  await open("C");
  await vi.advanceTimersByTimeAsync(3000);
  expect(types()).toContain(atEndOfMessages.type);
  expect(types()).not.toContain(routerReplace("/chat").type);
  await open("D");
  await vi.advanceTimersByTimeAsync(3000);
  expect(types()).toContain(routerReplace("/chat").type);
});

test("ignores a list of conversations that arrives after the guest has signed out", async () => {
  const { open, dispatch, types } = runEpics({ history: createMessages(60) });
  await open("C");
  await vi.advanceTimersByTimeAsync(50);
  dispatch(logout());
  await vi.advanceTimersByTimeAsync(3000);
  expect(types()).not.toContain(getAllConversationsSuccess.type);
});

test("loads chat messages that arrived while the socket was closed", async () => {
  const history = createMessages(30);
  const { open, requests, dispatch, newestShown } = runEpics({ history });
  await open("C");
  await vi.advanceTimersByTimeAsync(150);
  history.push(createMessage(31));
  dispatch(chatWebsocketMessageReceived({ messageCount: 1, unreadMap: { C: 1 }, conversationId: "C" }));
  await vi.advanceTimersByTimeAsync(5000);
  expect(requests.slice(0, 3)).toEqual(["messages", "messages before=6", "messages after=30"]);
  history.push(createMessage(32));
  dispatch(startGetAllConversations());
  await vi.advanceTimersByTimeAsync(5000);
  expect(newestShown()).toBe(32);
});

test("leaves new chat messages unread while the phone's app is in the background", async () => {
  const history = createMessages(3);
  const { open, dispatch, newestShown } = runEpics({ history });
  await open("C");
  await vi.advanceTimersByTimeAsync(3000);
  vi.stubGlobal("Capacitor", { Plugins: {} });
  const isHidden = vi.spyOn(document, "hidden", "get").mockReturnValue(true);
  history.push(createMessage(4));
  dispatch(startGetAllConversations());
  await vi.advanceTimersByTimeAsync(3000);
  expect(newestShown()).toBe(3);
  isHidden.mockRestore();
  dispatch(startGetAllConversations());
  await vi.advanceTimersByTimeAsync(3000);
  expect(newestShown()).toBe(4);
  vi.unstubAllGlobals();
});

test("reloads the chat history after a connection failure", async () => {
  let isFailing = true;
  const { open, newestShown, requests } = runEpics({ history: createMessages(3), isFailing: () => isFailing });
  await open("C");
  await vi.advanceTimersByTimeAsync(6000);
  isFailing = false;
  await vi.advanceTimersByTimeAsync(6000);
  expect([newestShown(), requests.length]).toEqual([3, 3]);
});

test("loads a new chat message after several failed requests", async () => {
  const history = createMessages(3);
  let isFailing = false;
  const { open, dispatch, newestShown } = runEpics({ history, isFailing: () => isFailing });
  await open("C");
  await vi.advanceTimersByTimeAsync(3000);
  history.push(createMessage(4));
  for (isFailing of [true, true, false]) {
    dispatch(startGetAllConversations());
    await vi.advanceTimersByTimeAsync(3000);
  }
  expect(newestShown()).toBe(4);
});

test("doesn't repeat a failed request for chat messages after leaving the ship's network", async () => {
  const { dispatch, open, requests } = runEpics({ isFailing: () => true });
  await open("C");
  await vi.advanceTimersByTimeAsync(3000);
  const { length } = requests;
  dispatch(updateNetworkState("CLOUD"));
  await vi.advanceTimersByTimeAsync(10_000);
  expect(requests).toHaveLength(length);
});

test("loads a new chat message as soon as the chat server has recovered", async () => {
  const history = createMessages(3);
  let isFailing = false;
  const { open, dispatch, newestShown } = runEpics({
    history,
    isFailing: () => isFailing,
    isListFailing: () => isFailing,
  });
  await open("C");
  await vi.advanceTimersByTimeAsync(3000);
  history.push(createMessage(4));
  isFailing = true;
  dispatch(chatWebsocketMessageReceived({ messageCount: 1, unreadMap: { C: 1 }, conversationId: "C" }));
  await vi.advanceTimersByTimeAsync(6000);
  isFailing = false;
  await vi.advanceTimersByTimeAsync(6000);
  expect(newestShown()).toBe(4);
});

test("loads each page of chat history only once, even if the conversation list fails to load", async () => {
  const { open, dispatch, requests } = runEpics({ history: createMessages(1500), isListFailing: () => true });
  await open("C");
  dispatch(startGetAllConversations());
  await vi.advanceTimersByTimeAsync(10_000);
  expect(requests).toHaveLength(new Set(requests).size);
});

test("loads a chat message that arrived just before the guest's own message", async () => {
  const history = createMessages(3);
  const { open, requests, dispatch } = runEpics({ history });
  await open("C");
  await vi.advanceTimersByTimeAsync(3000);
  const newMessageNotice = chatWebsocketMessageReceived({ messageCount: 1, unreadMap: { C: 1 }, conversationId: "C" });
  dispatch(newMessageNotice);
  await vi.advanceTimersByTimeAsync(500);
  history.push(createMessage(4), createMessage(5, "C", "me"));
  dispatch(newMessageNotice);
  dispatch(sendMessageSuccess(createMessage(5, "C", "me")));
  await vi.advanceTimersByTimeAsync(3000);
  expect(requests.at(-1)).toBe("messages after=3");
});

test("sends queued chat messages one at a time until the guest signs out", async () => {
  const { dispatch, sent } = runEpics();
  const submit = (messageBody: string) => dispatch(submitMessage({ conversationPartner: "you", messageBody }));
  for (const text of ["one", "two", "two", "three"]) submit(text);
  expect(sent).toEqual(["one"]);
  // Each response takes 100 ms.
  await vi.advanceTimersByTimeAsync(250);
  expect(sent).toEqual(["one", "two", "two"]);
  dispatch(logout());
  await vi.advanceTimersByTimeAsync(20_000);
  expect(sent).toEqual(["one", "two", "two"]);
  submit("four");
  await vi.advanceTimersByTimeAsync(20_000);
  expect(sent).toEqual(["one", "two", "two", "four"]);
});

test.each([
  ["is found right away", 0, [], ["one"]],
  ["is found when the guest sends the same text again", 20_000, ["one"], ["one"]],
  ["still appears when the guest sends another message", 20_000, ["two"], ["one", "two"]],
])("a sent chat message whose response was lost %s", async (_, failingMs, next, expected) => {
  let isFailing = false;
  const { dispatch, getState, open, sent, types } = runEpics({
    history: createMessages(3),
    isFailing: () => isFailing,
    lostResponseCount: 1,
  });
  await open("C");
  await vi.advanceTimersByTimeAsync(3000);
  isFailing = failingMs > 0;
  for (const messageBody of ["one", ...next]) {
    dispatch(submitMessage({ conversationPartner: "you", messageBody }));
    await vi.advanceTimersByTimeAsync(failingMs + 6000);
    isFailing = false;
  }
  const shown = getState()
    .chat.messages.C?.slice(3)
    .map(({ encryptedMessage }: ChatMessage) => encryptedMessage);
  expect([sent, shown]).toEqual([expected, expected]);
  expect(types().includes(sendMessageFailure.type)).toBe(failingMs > 0);
});

test.each([
  ["found", 0, sendMessageSuccess.type],
  ["found, with one reply", 1, sendMessageSuccess.type],
  ["not found, with two replies", 2, sendMessageFailure.type],
])("doesn't mark replies as read while checking whether a message was sent (%s)", async (_, count, expectedType) => {
  const history = createMessages(3);
  const { dispatch, getState, deliveredMessages, open, sent, types, unread } = runEpics({
    history,
    lostResponseCount: 1,
  });
  await open("C");
  await vi.advanceTimersByTimeAsync(3000);
  const unsentMessage = { conversationPartner: "you", messageBody: "one" };
  dispatch(saveUnsentMessage(unsentMessage));
  dispatch(submitMessage(unsentMessage));
  await open(null);
  const replies = [createMessage(2001), createMessage(2002)].slice(0, count);
  history.push(...replies);
  unread.C = count;
  await vi.advanceTimersByTimeAsync(40_000);
  expect(types().filter((type) => type.startsWith("SEND_MESSAGE"))).toEqual([expectedType]);
  expect(replies.filter((reply) => deliveredMessages.has(reply))).toEqual([]);

  await open("C");
  await vi.advanceTimersByTimeAsync(3000);
  expect(replies.every((reply) => deliveredMessages.has(reply))).toBe(true);
  expect([sent, getState().chat.unsentMessages]).toEqual([["one"], {}]);
});

test("marks a chat message as sent if it appears in the conversation while the app looks for it", async () => {
  const history = createMessages(3);
  const { dispatch, open, types } = runEpics({ history, lostResponseCount: 1, isFailing: () => history.length > 3 });
  await open("C");
  await vi.advanceTimersByTimeAsync(3000);
  dispatch(submitMessage({ conversationPartner: "you", messageBody: "one" }));
  await vi.advanceTimersByTimeAsync(1000);
  dispatch(getMessagesInConversationSuccess({ id: "C", messages: history.slice(3) }));
  await vi.advanceTimersByTimeAsync(40_000);
  expect(types().filter((type) => type.startsWith("SEND_MESSAGE"))).toEqual([sendMessageSuccess.type]);
});

test("keeps waiting for a chat message when an earlier one to another guest is confirmed", async () => {
  const { dispatch, getState } = runEpics();
  const isSending = () => getState().app.waiting.includes(getSendMessageWaitingIdentifier("you"));
  dispatch(submitMessage({ conversationPartner: "you", messageBody: "one" }));
  await vi.advanceTimersByTimeAsync(50);
  dispatch(sendMessageSuccess({ ...createMessage(4, "D", "me"), recipients: ["me", "someone else"] }));
  expect(isSending()).toBe(true);
  await vi.advanceTimersByTimeAsync(100);
  expect(isSending()).toBe(false);
});

test("doesn't resend a chat message after a restart if the server already has it", async () => {
  const history = createMessages(3);
  const before = runEpics({ history, lostResponseCount: 1 });
  await before.open("C");
  await vi.advanceTimersByTimeAsync(3000);
  const one = { conversationPartner: "you", messageBody: "one" };
  before.dispatch(saveUnsentMessage(one));
  before.dispatch(submitMessage(one));
  await vi.advanceTimersByTimeAsync(50);

  const { chat } = before.getState();
  expect(chat.unsentMessages).toEqual({ you: "one" });
  const resentChat = runEpics({ history, chat });
  resentChat.dispatch(submitMessage(one));
  const reloadedChat = runEpics({ history, chat });
  reloadedChat.dispatch(startGetMessagesInConversation({ conversationId: "C" }));
  await vi.advanceTimersByTimeAsync(6000);
  for (const { sent, getState } of [resentChat, reloadedChat])
    expect([sent, getState().chat.unsentMessages]).toEqual([[], {}]);
});

test("ignores contact search results that arrive after the guest has left the page", async () => {
  const { dispatch, types } = runEpics();
  dispatch(startSearchChatUsers("Ada"));
  await vi.advanceTimersByTimeAsync(50);
  dispatch(guestLeftPage());
  await vi.advanceTimersByTimeAsync(500);
  expect(types()).not.toContain(searchUsersSuccess.type);
});

test("reloads the contacts as soon as the guest has blocked a contact", async () => {
  const { dispatch, requests, types } = runEpics();
  dispatch(startGetContacts());
  await vi.advanceTimersByTimeAsync(500);
  dispatch(startBlockContact("you"));
  await vi.advanceTimersByTimeAsync(500);
  expect(requests).toEqual(["/fidelioId/me/contacts", "/fidelioId/me/contacts"]);
  expect(types().filter((type) => type === getContactsSuccess.type || type === blockContactSuccess.type)).toEqual([
    getContactsSuccess.type,
    blockContactSuccess.type,
    getContactsSuccess.type,
  ]);
});

test.each([
  [true, blockContactSuccess.type],
  [false, blockContactFailure.type],
])("checks the contacts when the response to blocking a guest is lost (blocked: %s)", async (isBlocked, expected) => {
  const { dispatch, types } = runEpics({ isFailing: () => true, isBlocked });
  dispatch(startBlockContact("you"));
  await vi.advanceTimersByTimeAsync(500);
  expect(types().filter((type) => /BLOCK_CONTACT_(SUCCESS|FAILURE)/.test(type))).toEqual([expected]);
});

test("after a lost response, removes a conversation only if the server no longer lists it", async () => {
  const { dispatch, getState } = runEpics({ isFailing: () => true });
  dispatch(createConversationsSuccess({ C: 0, gone: 0 }, [createConversation("C"), createConversation("gone")]));
  for (const id of ["C", "gone"]) {
    dispatch(startLeaveConversation(id));
    await vi.advanceTimersByTimeAsync(500);
  }
  expect(getState().chat.conversations.convoList).toEqual([createConversation("C")]);
});

test("registers an unknown guest for chat only once", async () => {
  const { dispatch, sent, requests } = runEpics({ contactsStatus: 404 });
  dispatch(startGetContacts());
  await vi.advanceTimersByTimeAsync(10_000);
  expect(sent).toEqual(["/chat/v1.0.0/register"]);
  expect(requests).toHaveLength(2);
});
