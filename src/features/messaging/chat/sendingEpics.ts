import type { Action } from "@reduxjs/toolkit";
import {
  catchError,
  concatMap,
  filter,
  map,
  merge,
  mergeMap,
  type Observable,
  of,
  repeat,
  take,
  takeUntil,
  throwError,
  timeout,
} from "rxjs";
import type { ApiError } from "#core/ApiError";
import { isDefiniteFailure } from "#core/isDefiniteFailure";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { createApiEpic } from "#net/createApiEpic";
import type { AppEpic, EpicDependencies } from "#net/EpicDependencies";
import { jsonHeaders } from "#net/headers";
import { isSignOutAction } from "#state/actions/account";
import { doneWaitingFor, startWaitingFor } from "#state/actions/waiting";
import type { RootState } from "#state/RootState";
import { selectPrincipal } from "#state/selectors/account";
import { selectIsWaitingForAny } from "#state/selectors/app";
import type { ChatMessage, UnansweredMessage } from "#state/types/chat";
import { selectConversationPartner, selectCurrentConversationId } from "../selectors";
import * as actions from "./actions";
import { getConversationsPath, getMessagesPath, isOnConversationPage } from "./api";

/* The response to a sent message can get lost even though the message has arrived. So each message is stored in
   `chat.unansweredMessages` before the request. The entry stays until the message is found on the server or the
   server rejects it, even if the app is restarted. Before the same text is sent again, the app checks whether the
   server already has it. */

/** Returns the id of the open conversation if `partner` takes part in it. */
const getOpenConversationId = (state: RootState, partner: string) =>
  (selectConversationPartner(state) === partner && selectCurrentConversationId(state)) || undefined;

function createUnansweredMessage(state: RootState, partner: string, text: string): UnansweredMessage {
  const { conversations, messages } = state.chat;
  const openConversationId = getOpenConversationId(state, partner);
  const listedConversation = conversations.convoList?.find(({ id, participants }) =>
    openConversationId ? id === openConversationId : participants.includes(partner),
  );
  const conversationId = openConversationId ?? listedConversation?.id;
  const newestMessage = messages[conversationId ?? ""]?.at(-1) ?? listedConversation?.lastMessage;
  return { conversationId, text, since: newestMessage?.sentAt ?? 0 };
}

const findOwnMessage = (
  state: RootState,
  messages: readonly ChatMessage[] | undefined,
  { text, since }: UnansweredMessage,
) =>
  messages?.find(
    ({ senderId, encryptedMessage, sentAt }) =>
      senderId === selectPrincipal(state) && encryptedMessage === text && sentAt > since,
  );

function getSentActions(message: ChatMessage, state: RootState, partner: string): Action[] {
  // If the partner has blocked the guest, the server leaves the partner out of the recipients. Add the partner so that
  // the sent text is removed from the input.
  const sentAction = actions.sendMessageSuccess({ ...message, recipients: [message.senderId, partner] });
  // `sendMessageSuccess` opens the conversation, but the guest may have left its page.
  return isOnConversationPage(state) ? [sentAction] : [sentAction, actions.setActiveConversation(null)];
}

/**
 * Looks for a message in a conversation that isn't open. The server marks all messages that it returns as read, so
 * don't request any that the guest hasn't seen.
 */
const findInClosedConversation = (
  state: RootState,
  conversationId: string,
  unanswered: UnansweredMessage,
  getJson: EpicDependencies["getJson"],
) =>
  getJson(getConversationsPath(state)).pipe(
    mergeMap((reply) => {
      const { convoList, unreadCountMap } = reply as Partial<RootState["chat"]["conversations"]>;
      const newest = convoList?.find(({ id }) => id === conversationId)?.lastMessage;
      if (!newest || newest.sentAt <= unanswered.since) return of(undefined);
      const found = findOwnMessage(state, [newest], unanswered);
      if (found) return of(found);
      if ((unreadCountMap?.[conversationId] ?? 0) > 1) throw new Error("The message may be among the unread ones");
      return getJson(getMessagesPath(state, conversationId, `?before=${newest.sentAt}`)).pipe(
        map((page) => findOwnMessage(state, (page as { messages?: ChatMessage[] }).messages, unanswered)),
      );
    }),
  );

/** Looks for the message in `chat.unansweredMessages[partner]`. Emits `undefined` if the server never received it. */
function findUnansweredMessage(
  state: RootState,
  partner: string,
  getJson: EpicDependencies["getJson"],
): Observable<ChatMessage | undefined> {
  const unanswered = state.chat.unansweredMessages[partner];
  if (!unanswered?.conversationId) return of(undefined);
  const { conversationId, since } = unanswered;
  const loadedMessage = findOwnMessage(state, state.chat.messages[conversationId], unanswered);
  if (loadedMessage) return of(loadedMessage);
  if (conversationId !== selectCurrentConversationId(state)) {
    return findInClosedConversation(state, conversationId, unanswered, getJson);
  }
  return getJson(getMessagesPath(state, conversationId, `?after=${since}`)).pipe(
    map((page) => findOwnMessage(state, (page as { messages?: ChatMessage[] }).messages, unanswered)),
    // The server only stores a new conversation with its first message.
    catchError((error: ApiError) => (error.status === 404 ? of(undefined) : throwError(() => error))),
  );
}

/** Value in `app.waiting` while a message is being sent. */
const SEND_MESSAGE = "SEND_MESSAGE";

const sendMessage = createApiEpic({
  name: "sendMessage",
  triggeringActions: [actions.startSendMessage],
  type: "postJson",
  apiPath: "/chat/v1.0.0/send",
  apiOptions: ({ conversationPartner, messageBody }, state) => {
    const me = selectPrincipal(state);
    const body = {
      conversationId: getOpenConversationId(state, conversationPartner),
      encryptedMessage: messageBody,
      recipients: [me, conversationPartner],
      senderId: me,
    };
    return { headers: jsonHeaders, body: JSON.stringify(body, null, 2) };
  },
  waitingIdentifier: SEND_MESSAGE,
  onStartActionCreator: ({ conversationPartner, messageBody }, state) =>
    actions.setUnansweredMessage({
      conversationPartner,
      message: createUnansweredMessage(state, conversationPartner, messageBody),
    }),
  lostReply: ({ conversationPartner }, state, { getJson }) =>
    findUnansweredMessage(state, conversationPartner, getJson),
  successActionCreator: (message: ChatMessage, state, { conversationPartner }) =>
    getSentActions(message, state, conversationPartner),
  failureActionCreator: (error, _state, { conversationPartner }) => [
    isDefiniteFailure(error) && actions.setUnansweredMessage({ conversationPartner }),
    actions.sendMessageFailure(error),
  ],
});

/** Sends the messages one at a time so that they arrive in order. */
const sendSubmittedMessagesEpic: AppEpic = (action$, state$, { getJson }) => {
  const submitted$ = action$.pipe(filter(actions.submitMessage.match));

  /** Sends the message. Completes when the request has ended. */
  const sendNow = (partner: string, text: string) =>
    merge(
      action$.pipe(
        filter((action) => doneWaitingFor.match(action) && action.name === SEND_MESSAGE),
        take(1),
        map(() => doneWaitingFor(actions.getSendMessageWaitingIdentifier(partner))),
      ),
      // Must come last, because the stream above has to be subscribed to before this action is emitted.
      of(actions.startSendMessage(partner, text)),
    );

  /**
   * Sends the message. If the response to an earlier message with the same text was lost, first checks whether that
   * message is on the server.
   */
  const sendUnlessSent = (partner: string, text: string) => {
    if (state$.value.chat.unansweredMessages[partner]?.text !== text) return sendNow(partner, text);
    const done = doneWaitingFor(actions.getSendMessageWaitingIdentifier(partner));
    return findUnansweredMessage(state$.value, partner, getJson).pipe(
      timeout(TIME_CONSTANTS.THIRTY_SECONDS_MS),
      mergeMap((sentMessage) =>
        sentMessage ? [...getSentActions(sentMessage, state$.value, partner), done] : sendNow(partner, text),
      ),
      catchError((error) => [actions.sendMessageFailure(error), done]),
    );
  };

  return merge(
    submitted$.pipe(
      map(({ payload }) => startWaitingFor(actions.getSendMessageWaitingIdentifier(payload.conversationPartner))),
    ),
    submitted$.pipe(concatMap(({ payload }) => sendUnlessSent(payload.conversationPartner, payload.messageBody))),
    // Drop the queue when the guest signs out, or the next guest would send the remaining messages.
  ).pipe(takeUntil(action$.pipe(filter(isSignOutAction))), repeat());
};

/** Reports a message as sent if it shows up in the open conversation after its request has failed. */
const confirmUnansweredMessageEpic: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(actions.getMessagesInConversationSuccess.match),
    filter(({ conversation }) => conversation.id === selectCurrentConversationId(state$.value)),
    mergeMap(({ conversation }) => {
      const state = state$.value;
      const { unansweredMessages } = state.chat;
      const partner = Object.keys(unansweredMessages).find(
        (id) => unansweredMessages[id]?.conversationId === conversation.id,
      );
      const unanswered = partner && unansweredMessages[partner];
      if (!unanswered || selectIsWaitingForAny(state, [actions.getSendMessageWaitingIdentifier(partner)])) return [];
      const sentMessage = findOwnMessage(state, conversation.messages, unanswered);
      return sentMessage ? getSentActions(sentMessage, state, partner) : [];
    }),
  );

export const sendingEpics: readonly AppEpic[] = [sendMessage, sendSubmittedMessagesEpic, confirmUnansweredMessageEpic];
