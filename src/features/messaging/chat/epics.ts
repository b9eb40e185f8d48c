import { type Action, isAnyOf } from "@reduxjs/toolkit";
import {
  asyncScheduler,
  catchError,
  concatMap,
  defer,
  distinctUntilChanged,
  filter,
  ignoreElements,
  map,
  merge,
  mergeMap,
  type Observable,
  of,
  repeat,
  Subject,
  scheduled,
  switchMap,
  take,
  takeUntil,
  takeWhile,
  tap,
  throttleTime,
  throwError,
  timer,
} from "rxjs";
import { appMessages } from "#brand/messages/appMessages";
import type { ApiError } from "#core/ApiError";
import { isDefiniteFailure } from "#core/isDefiniteFailure";
import { NETWORK_STATES } from "#core/states";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { WAITING_FOR } from "#core/waitingFor";
import { createApiEpic } from "#net/createApiEpic";
import type { AppEpic, EpicDependencies } from "#net/EpicDependencies";
import { mobileJsonHeaders } from "#net/headers";
import { isSignOutAction } from "#state/actions/account";
import { resetStateOnVersionChange } from "#state/actions/app";
import { startGetAllConversations } from "#state/actions/chat";
import { openErrorToastMessage, openSuccessToastMessage } from "#state/actions/toasts";
import { doneWaitingFor, startWaitingFor } from "#state/actions/waiting";
import type { RootState } from "#state/RootState";
import { selectPrincipal } from "#state/selectors/account";
import { selectIsWaitingForAny, selectNetworkState } from "#state/selectors/app";
import {
  selectContactsWithInitials,
  selectCurrentConversationId,
  selectCurrentConversationUnread,
  selectIsAtEndOfMessages,
} from "#state/selectors/chat";
import { selectCrewHasStatus } from "#state/selectors/crew";
import type { ChatMessage } from "#state/types/chat";
import * as actions from "./actions";
import { chatCalls, createSendMessageEpic, getConversationsPath, getMessagesPath, isOnConversationPage } from "./api";

/** A page with fewer messages is the last one. */
const CHAT_MESSAGES_PAGE_SIZE = 25;
const MAX_MESSAGES_RETRIEVED = 2000;

/**
 * All that was said before has been fetched. The guest's own later messages say nothing of that: they may have overtaken
 * another one. An older app has stored `true`, which counts as never.
 */
const getLastFetchedMessageTime = ({ chat }: RootState, id: string | null | undefined) => chat.opened[id ?? ""] ?? 0;

/** The newest message of the conversation on the screen, if the list tells of it and it hasn't been fetched yet. */
function selectUnfetchedMessageId(state: RootState) {
  const id = selectCurrentConversationId(state);
  const newest = state.chat.conversations.convoList?.find((conversation) => conversation.id === id)?.lastMessage;
  const isNewestUnfetched = newest && newest.sentAt > getLastFetchedMessageTime(state, id);
  return isNewestUnfetched || selectCurrentConversationUnread(state) ? (newest?.id ?? "unread") : undefined;
}

/** Fetches the conversation on the screen page by page, the newest first, as far as it isn't known yet. */
const chatMessagesPagingEpic: AppEpic = (action$, state$) => {
  /** With which message the pages have begun. Until they reach what was known before, there is a gap behind them. */
  let newest = 0;

  const end = (id: string) => [
    actions.openConversation(id, Math.max(newest, getLastFetchedMessageTime(state$.value, id))),
    actions.atEndOfMessages(id, true),
    startGetAllConversations(),
  ];
  /** In a turn of its own: the call lets one request through in each. */
  const fetchMessagesPage = (conversationId: string, offset?: { offsetTime: number; direction: string }) =>
    scheduled(
      [
        actions.atEndOfMessages(conversationId, false),
        actions.startGetMessagesInConversation({ conversationId, ...offset, force: true }),
      ],
      asyncScheduler,
    );

  const getPagingActions = (action: Action) => {
    const state = state$.value;
    const id = selectCurrentConversationId(state);
    if (!id) return [];
    if (actions.startGetAllMessagesInCurrentConversation.match(action)) {
      newest = 0;
      return id in state.chat.opened && !selectUnfetchedMessageId(state) ? end(id) : fetchMessagesPage(id);
    }
    if (!actions.getMessagesInConversationSuccess.match(action) || action.conversation.id !== id) return [];
    const { direction, messages } = action.conversation;
    if (direction !== "before") newest = messages[0]?.sentAt ?? 0;
    const oldestSentAt = messages.at(-1)?.sentAt ?? 0;
    const isLastPage =
      messages.length < CHAT_MESSAGES_PAGE_SIZE || oldestSentAt <= getLastFetchedMessageTime(state, id);
    return isLastPage || state.chat.messagesRetrieved >= MAX_MESSAGES_RETRIEVED
      ? end(id)
      : fetchMessagesPage(id, { offsetTime: oldestSentAt, direction: "before" });
  };
  return action$.pipe(mergeMap(getPagingActions));
};

/** The app was closed on a conversation and opens elsewhere: what is fetched of it would count as read. */
const leavePreviousConversationEpic: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(resetStateOnVersionChange.match),
    filter(() => !isOnConversationPage(state$.value)),
    map(() => actions.setActiveConversation(null)),
  );

/** Fetches what comes while the conversation is on the screen. What came while the line was down shows in the list. */
const unreadMessageRefreshEpic: AppEpic = (action$, state$) => {
  const told$ = action$.pipe(
    filter(actions.isUnreadCountUpdate),
    filter(({ payload: { conversationId } }) => {
      return !!conversationId && conversationId === selectCurrentConversationId(state$.value);
    }),
  );
  const missed$ = action$.pipe(
    // What a bad line has kept away is asked for again with the next list.
    filter(isAnyOf(actions.getAllConversationsSuccess, actions.getMessagesInConversationFailure)),
    map((action) =>
      actions.getAllConversationsSuccess.match(action) ? selectUnfetchedMessageId(state$.value) : undefined,
    ),
    distinctUntilChanged(),
    filter((newest) => !!newest),
  );
  return merge(told$, missed$).pipe(
    throttleTime(TIME_CONSTANTS.ONE_SECOND_MS, undefined, { leading: true, trailing: true }),
    map(() => selectCurrentConversationId(state$.value) ?? ""),
    switchMap((conversationId) =>
      state$.pipe(
        takeWhile((state) => selectCurrentConversationId(state) === conversationId),
        // The request would take the place of the one for older messages.
        filter(selectIsAtEndOfMessages),
        take(1),
        map((state) => getLastFetchedMessageTime(state, conversationId) || undefined),
        map((offsetTime) =>
          actions.startGetMessagesInConversation({ conversationId, direction: "after", offsetTime, force: true }),
        ),
      ),
    ),
  );
};

/** A bad line doesn't keep the open conversation from the guest for good. What the server has refused stays refused. */
const refetchMessagesAfterErrorEpic: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(isAnyOf(actions.getMessagesInConversationFailure, actions.getAllConversationsFailure)),
    // A history that still comes asks for the list at its end.
    filter((action) => actions.getMessagesInConversationFailure.match(action) || selectIsAtEndOfMessages(state$.value)),
    filter(({ error }) => {
      const { status } = error as ApiError;
      return !status || status >= 500;
    }),
    switchMap(() => timer(TIME_CONSTANTS.FIVE_SECONDS_MS)),
    // Without any line the page itself asks again when there is one.
    filter(
      () => !!selectCurrentConversationId(state$.value) && selectNetworkState(state$.value) === NETWORK_STATES.SHIP,
    ),
    map(() =>
      selectIsAtEndOfMessages(state$.value)
        ? startGetAllConversations()
        : actions.startGetAllMessagesInCurrentConversation(),
    ),
  );

/** Between two messages must be this much time; the call drops one that comes too early. */
const SEND_INTERVAL_MS = TIME_CONSTANTS.FIVE_SECONDS_MS + 50;
/** By then the call has given up, and also the search for what it may have sent. */
const MAX_SENDING_MS = TIME_CONSTANTS.ONE_MINUTE_MS + 50;

/** One after the other: an answer that the next message overtakes doesn't count. */
const sendSubmittedMessagesEpic: AppEpic = (action$) => {
  const submitted$ = action$.pipe(filter(actions.submitMessage.match));
  const send = ({ payload: { conversationPartner, messageBody } }: ReturnType<typeof actions.submitMessage>) => {
    // Counted from when the call gets the action, which on a slow phone is a while after it was made.
    const started$ = action$.pipe(filter(actions.startSendMessage.match), take(1));
    const answered$ = action$.pipe(filter(isAnyOf(actions.sendMessageSuccess, actions.sendMessageFailure)));
    return merge(
      started$.pipe(
        switchMap(() => merge(answered$, timer(MAX_SENDING_MS))),
        take(1),
        map(() => doneWaitingFor(actions.getSendMessageWaitingIdentifier(conversationPartner))),
      ),
      started$.pipe(
        switchMap(() => timer(SEND_INTERVAL_MS)),
        ignoreElements(),
      ),
      of(actions.startSendMessage(conversationPartner, messageBody)),
    );
  };
  return merge(
    submitted$.pipe(
      map(({ payload }) => startWaitingFor(actions.getSendMessageWaitingIdentifier(payload.conversationPartner))),
    ),
    submitted$.pipe(concatMap(send)),
    // What still waits is nothing for the next guest to send.
  ).pipe(takeUntil(action$.pipe(filter(isSignOutAction))), repeat());
};

/**
 * The answer to a message can get lost on the way back. Then the conversation is looked through: it may have arrived. If
 * the line is too bad for that, the next message looks first, also after the app was closed, so that the same text doesn't
 * go out twice and another one doesn't hide that the first is missing here.
 */
const sendMessageOnceEpic: AppEpic = (action$, state$, dependencies) => {
  const extraActions$ = new Subject<Action>();
  const getUnansweredMessage = (partner: string) => state$.value.chat.unansweredMessages[partner];

  const rememberUnansweredMessage = (partner: string, conversationId: string | undefined, text: string) => {
    const { conversations, messages } = state$.value.chat;
    const listedConversation = conversations.convoList?.find(({ id, participants }) =>
      conversationId ? id === conversationId : participants.includes(partner),
    );
    const id = conversationId ?? listedConversation?.id;
    const since = (messages[id ?? ""]?.at(-1) ?? listedConversation?.lastMessage)?.sentAt ?? 0;
    extraActions$.next(
      actions.setUnansweredMessage({ conversationPartner: partner, message: { conversationId: id, text, since } }),
    );
  };

  const findOwnMessage = (messages: readonly ChatMessage[] | undefined, text: string, since: number) => {
    const me = selectPrincipal(state$.value);
    return messages?.find(
      ({ senderId, encryptedMessage, sentAt }) => senderId === me && encryptedMessage === text && sentAt > since,
    );
  };

  /** What the server hands over counts as read: who has left the conversation gets no message that is still unread. */
  const findMessageInClosedConversation = (conversationId: string, text: string, since: number) =>
    dependencies.getJson(getConversationsPath(state$.value)).pipe(
      mergeMap((reply) => {
        const { convoList, unreadCountMap } = reply as Partial<RootState["chat"]["conversations"]>;
        const newest = convoList?.find(({ id }) => id === conversationId)?.lastMessage;
        if (!newest || newest.sentAt <= since) return of(undefined);
        const found = findOwnMessage([newest], text, since);
        if (found) return of(found);
        if ((unreadCountMap?.[conversationId] ?? 0) > 1) throw new Error("It may be among the unread messages");
        return dependencies
          .getJson(getMessagesPath(state$.value, conversationId, `?before=${newest.sentAt}`))
          .pipe(map((page) => findOwnMessage((page as { messages?: ChatMessage[] }).messages, text, since)));
      }),
    );

  /** Shows what was said since the text without an answer went out, and gives this one if it is there. */
  const findSentMessage = (partner: string, text: string): Observable<ChatMessage | undefined> => {
    const { conversationId, since = 0 } = getUnansweredMessage(partner) ?? {};
    if (!conversationId) return of(undefined);
    const shownMessage = findOwnMessage(state$.value.chat.messages[conversationId], text, since);
    if (shownMessage) return of(shownMessage);
    if (conversationId !== selectCurrentConversationId(state$.value)) {
      return findMessageInClosedConversation(conversationId, text, since);
    }
    // A page that begins later would leave a gap.
    const after = Math.min(since, getLastFetchedMessageTime(state$.value, conversationId));
    return dependencies.getJson(getMessagesPath(state$.value, conversationId, `?after=${after}`)).pipe(
      map((reply) => {
        const { messages } = reply as { messages: ChatMessage[] };
        const found = actions.getMessagesInConversationSuccess({ messages, direction: "after", id: conversationId });
        extraActions$.next(found);
        return findOwnMessage(found.conversation.messages, text, since);
      }),
      // One that was just begun isn't there before its first message.
      catchError((error: ApiError) => (error.status === 404 ? of(undefined) : throwError(() => error))),
    );
  };

  const postJson: EpicDependencies["postJson"] = (path, options) => {
    const { conversationId, encryptedMessage, recipients } = JSON.parse(String(options?.body));
    const partner = recipients[1];
    const post$ = defer(() => {
      rememberUnansweredMessage(partner, conversationId, encryptedMessage);
      return dependencies.postJson(path, options);
    }).pipe(
      tap({
        error: (error: ApiError) => {
          if (isDefiniteFailure(error))
            extraActions$.next(actions.setUnansweredMessage({ conversationPartner: partner }));
        },
      }),
    );
    return getUnansweredMessage(partner)
      ? findSentMessage(partner, encryptedMessage).pipe(mergeMap((sent) => (sent ? of(sent) : post$)))
      : post$;
  };
  const sendMessageEpic = createSendMessageEpic(({ conversationPartner, messageBody }) =>
    findSentMessage(conversationPartner, messageBody),
  );

  /** One that was given up shows in the conversation later: then it needn't stand in the field any more. */
  const arrived$ = action$.pipe(
    filter(actions.getMessagesInConversationSuccess.match),
    filter(({ conversation: { id } }) => {
      const state = state$.value;
      return id === selectCurrentConversationId(state) && !selectIsWaitingForAny(state, ["SEND_MESSAGE"]);
    }),
    mergeMap(({ conversation: { id, messages } }) => {
      const [partner = "", unanswered] =
        Object.entries(state$.value.chat.unansweredMessages).find(([, { conversationId }]) => conversationId === id) ??
        [];
      const sent = unanswered && findOwnMessage(messages, unanswered.text, unanswered.since);
      return sent ? [actions.sendMessageSuccess({ ...sent, recipients: [sent.senderId, partner] })] : [];
    }),
  );
  return merge(sendMessageEpic(action$, state$, { ...dependencies, postJson }), extraActions$, arrived$);
};

/** The chat doesn't know every guest from the start. */
const registerChatUserEpic = createApiEpic({
  name: "registerChatUserEpic",
  triggeringActions: [actions.getContactsFailure],
  type: "postJson",
  apiPath: "/chat/v1.0.0/register",
  apiOptions: (_action, state) => ({
    headers: mobileJsonHeaders,
    body: JSON.stringify({ fidelioId: selectPrincipal(state) }),
  }),
  options: {
    filter: ({ error }, state) =>
      (error as ApiError).status === 404 && !selectCrewHasStatus(state) && !!selectPrincipal(state),
    throttle: { time: 0 },
  },
  waitingIdentifier: WAITING_FOR.REGISTER_CHAT_USER,
  successActionCreator: () => actions.chatRegisterSuccess(),
});

const FAILURE_MESSAGES = [
  [actions.createConversationFailure, appMessages.createConversationError],
  [actions.addContactFailure, appMessages.addContactError],
  [actions.blockContactFailure, appMessages.blockContactError],
  [actions.unblockContactFailure, appMessages.unblockContactError],
  [actions.sendMessageFailure, appMessages.sendMessageError],
  [actions.searchUsersFailure, appMessages.searchUsersError],
] as const;

const chatErrorToastEpic: AppEpic = (action$, state$, { getIntl }) =>
  action$.pipe(
    // That a search finds nobody is said on the page.
    filter(
      (action) => !(actions.searchUsersFailure.match(action) && (action.error as ApiError | undefined)?.status === 404),
    ),
    mergeMap((action) => {
      const text = FAILURE_MESSAGES.find(([failure]) => failure.match(action))?.[1];
      return text ? [openErrorToastMessage(getIntl(state$.value).formatMessage(text))] : [];
    }),
  );

const addContactSuccessToastEpic: AppEpic = (action$, state$, { getIntl }) =>
  action$.pipe(
    filter(actions.addContactSuccess.match),
    map(({ newContactId }) => {
      const contact = selectContactsWithInitials(state$.value).find(({ fidelioId }) => fidelioId === newContactId);
      if (!contact) return actions.addContactFailure({ message: "Failed to find new contact name" });
      const { formatMessage } = getIntl(state$.value);
      return openSuccessToastMessage(formatMessage(appMessages.addContactSuccess, { name: contact.fullName }));
    }),
  );

export const chatEpics: readonly AppEpic[] = [
  ...chatCalls,
  leavePreviousConversationEpic,
  chatMessagesPagingEpic,
  unreadMessageRefreshEpic,
  refetchMessagesAfterErrorEpic,
  sendSubmittedMessagesEpic,
  sendMessageOnceEpic,
  registerChatUserEpic,
  chatErrorToastEpic,
  addContactSuccessToastEpic,
];
