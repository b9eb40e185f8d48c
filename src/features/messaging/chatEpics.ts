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
  tap,
  throttleTime,
  throwError,
  timer,
} from "rxjs";
import { appMessages } from "#brand/messages/appMessages";
import type { ApiError } from "#core/ApiError";
import { isRefusal } from "#core/isRefusal";
import { NETWORK_STATES } from "#core/states";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { WAITING_FOR } from "#core/waitingFor";
import { createApiEpic } from "#net/createApiEpic";
import type { AppEpic, EpicDependencies } from "#net/EpicDependencies";
import { mobileJsonHeaders } from "#net/headers";
import { signsOut } from "#state/actions/account";
import { startGetAllConversations } from "#state/actions/chat";
import { openErrorToastMessage, openSuccessToastMessage } from "#state/actions/toasts";
import { doneWaitingFor, startWaitingFor } from "#state/actions/waiting";
import type { RootState } from "#state/RootState";
import { selectPrincipal } from "#state/selectors/account";
import { selectIsWaitingForAny, selectNetworkState } from "#state/selectors/app";
import {
  selectContactsWithInitials,
  selectCurrentConversationId,
  selectCurrentConversationMessages,
  selectCurrentConversationUnread,
  selectIsAtEndOfMessages,
  selectIsCurrentConversationOpened,
  selectLastMessageSentAt,
} from "#state/selectors/chat";
import { selectCrewHasStatus } from "#state/selectors/crew";
import type { ChatMessage } from "#state/shapes/chat";
import * as actions from "./chatActions";
import { chatCalls, createSendMessage, messagesPath } from "./chatApi";

/** A page with fewer messages is the last one. */
const CHAT_MESSAGES_PAGE_SIZE = 25;
const MAX_MESSAGES_RETRIEVED = 2000;

/**
 * When the other guest last wrote, as far as it is known. The guest's own newest message says nothing of that: it may
 * have overtaken one that is still to be fetched.
 */
const lastHeardAt = (state: RootState) =>
  selectCurrentConversationMessages(state)
    .filter(({ senderId }) => senderId !== selectPrincipal(state))
    .at(-1)?.sentAt;

/** Fetches the conversation on the screen page by page, the newest first, as far as it isn't known yet. */
const chatMessagesPagingEpic: AppEpic = (action$, state$) => {
  /** By conversation, while it is being fetched: until when it was known before. */
  const knownUntil = new Map<string, number>();

  const begin = (id: string) => {
    const state = state$.value;
    if (!selectIsCurrentConversationOpened(state)) knownUntil.set(id, 0);
    // A run that was broken off has left a gap behind the newest messages, which the next one closes.
    else if (!knownUntil.has(id)) knownUntil.set(id, (selectIsAtEndOfMessages(state) && lastHeardAt(state)) || 0);
  };
  const end = (id: string) => {
    knownUntil.delete(id);
    return [actions.atEndOfMessages(id, true), actions.openConversation(id), startGetAllConversations()];
  };
  /** In a turn of its own: the call lets one request through in each. */
  const fetch = (conversationId: string, offset?: { offsetTime: number; direction: string }) =>
    scheduled(
      [
        actions.atEndOfMessages(conversationId, false),
        actions.startGetMessagesInConversation({ conversationId, ...offset, force: true }),
      ],
      asyncScheduler,
    );

  const nextStep = (action: Action) => {
    const state = state$.value;
    const id = selectCurrentConversationId(state);
    if (!id) return [];
    if (actions.startGetMessagesInConversation.match(action)) {
      if (action.direction === "after") begin(id);
      return [];
    }
    if (actions.startGetAllMessagesInCurrentConversation.match(action)) {
      const isKnown = selectIsCurrentConversationOpened(state) && selectIsAtEndOfMessages(state);
      if (isKnown && !selectCurrentConversationUnread(state)) return end(id);
      begin(id);
      return fetch(id);
    }
    if (!actions.getMessagesInConversationSuccess.match(action) || action.conversation.id !== id) return [];
    const { messages } = action.conversation;
    const oldest = messages.at(-1)?.sentAt ?? 0;
    const isLast = messages.length < CHAT_MESSAGES_PAGE_SIZE || oldest <= (knownUntil.get(id) ?? 0);
    return isLast || state.chat.messagesRetrieved >= MAX_MESSAGES_RETRIEVED
      ? end(id)
      : fetch(id, { offsetTime: oldest, direction: "before" });
  };
  return action$.pipe(mergeMap(nextStep));
};

/** Fetches what comes while the conversation is on the screen. What came while the line was down shows in the list. */
const unreadMessageRefreshEpic: AppEpic = (action$, state$) => {
  const told$ = action$.pipe(
    filter(actions.isUnreadFrame),
    filter(({ payload: { conversationId } }) => {
      return !!conversationId && conversationId === selectCurrentConversationId(state$.value);
    }),
  );
  const missed$ = action$.pipe(
    // What a bad line has kept away is asked for again with the next list.
    filter(isAnyOf(actions.getAllConversationsSuccess, actions.getMessagesInConversationFailure)),
    map((action) => {
      if (!actions.getAllConversationsSuccess.match(action)) return undefined;
      const { convoList, unreadCountMap } = action.conversations;
      const id = selectCurrentConversationId(state$.value) ?? "";
      const newest = convoList?.find((conversation) => conversation.id === id)?.lastMessage;
      const isBehind = !!newest && (newest.sentAt > selectLastMessageSentAt(state$.value) || !!unreadCountMap[id]);
      return isBehind ? newest.id : undefined;
    }),
    distinctUntilChanged(),
    filter((newest) => !!newest),
  );
  return merge(told$, missed$).pipe(
    throttleTime(TIME_CONSTANTS.ONE_SECOND_MS, undefined, { leading: true, trailing: true }),
    // The request would take the place of the one for older messages.
    switchMap(() => state$.pipe(filter(selectIsAtEndOfMessages), take(1))),
    map((state) =>
      actions.startGetMessagesInConversation({
        conversationId: selectCurrentConversationId(state) ?? "",
        direction: "after",
        offsetTime: lastHeardAt(state),
        force: true,
      }),
    ),
  );
};

/** A bad line doesn't keep the open conversation from the guest for good. What the server has refused stays refused. */
const messagesRetryEpic: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(actions.getMessagesInConversationFailure.match),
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
const LONGEST_SENDING_MS = TIME_CONSTANTS.ONE_MINUTE_MS + 50;

/** One after the other: an answer that the next message overtakes doesn't count. */
const submittedMessageEpic: AppEpic = (action$) => {
  const submitted$ = action$.pipe(filter(actions.submitMessage.match));
  const send = ({ payload: { conversationPartner, messageBody } }: ReturnType<typeof actions.submitMessage>) => {
    // Counted from when the call gets the action, which on a slow phone is a while after it was made.
    const started$ = action$.pipe(filter(actions.startSendMessage.match), take(1));
    const answered$ = action$.pipe(filter(isAnyOf(actions.sendMessageSuccess, actions.sendMessageFailure)));
    return merge(
      started$.pipe(
        switchMap(() => merge(answered$, timer(LONGEST_SENDING_MS))),
        take(1),
        map(() => doneWaitingFor(actions.sendingTo(conversationPartner))),
      ),
      started$.pipe(
        switchMap(() => timer(SEND_INTERVAL_MS)),
        ignoreElements(),
      ),
      of(actions.startSendMessage(conversationPartner, messageBody)),
    );
  };
  return merge(
    submitted$.pipe(map(({ payload }) => startWaitingFor(actions.sendingTo(payload.conversationPartner)))),
    submitted$.pipe(concatMap(send)),
    // What still waits is nothing for the next guest to send.
  ).pipe(takeUntil(action$.pipe(filter(signsOut))), repeat());
};

/**
 * The answer to a message can get lost on the way back. Then the conversation is looked through: it may have arrived. If
 * the line is too bad for that, the next message looks first, also after the app was closed, so that the same text doesn't
 * go out twice and another one doesn't hide that the first is missing here.
 */
const sendMessageOnceEpic: AppEpic = (action$, state$, dependencies) => {
  const marks$ = new Subject<Action>();
  const unansweredTo = (partner: string) => state$.value.chat.unansweredMessages[partner];

  const mark = (partner: string, conversationId: string | undefined, text: string) => {
    const { conversations, messages } = state$.value.chat;
    const listed = conversations.convoList?.find(({ id, participants }) =>
      conversationId ? id === conversationId : participants.includes(partner),
    );
    const id = conversationId ?? listed?.id;
    const since = (messages[id ?? ""]?.at(-1) ?? listed?.lastMessage)?.sentAt ?? 0;
    marks$.next(actions.markUnanswered({ conversationPartner: partner, message: { conversationId: id, text, since } }));
  };

  const findOwn = (messages: readonly ChatMessage[], text: string, since: number) => {
    const me = selectPrincipal(state$.value);
    return messages.find(
      ({ senderId, encryptedMessage, sentAt }) => senderId === me && encryptedMessage === text && sentAt > since,
    );
  };

  /** Shows what was said since the text without an answer went out, and gives this one if it is there. */
  const lookFor = (partner: string, text: string): Observable<ChatMessage | undefined> => {
    const { conversationId, since = 0 } = unansweredTo(partner) ?? {};
    if (!conversationId) return of(undefined);
    return dependencies.getJson(messagesPath(state$.value, conversationId, `?after=${since}`)).pipe(
      map((reply) => {
        const { messages } = reply as { messages: ChatMessage[] };
        const found = actions.getMessagesInConversationSuccess({ messages, direction: "after", id: conversationId });
        marks$.next(found);
        return findOwn(found.conversation.messages, text, since);
      }),
      // One that was just begun isn't there before its first message.
      catchError((error: ApiError) => (error.status === 404 ? of(undefined) : throwError(() => error))),
    );
  };

  const postJson: EpicDependencies["postJson"] = (path, options) => {
    const { conversationId, encryptedMessage, recipients } = JSON.parse(String(options?.body));
    const partner = recipients[1];
    const post$ = defer(() => {
      mark(partner, conversationId, encryptedMessage);
      return dependencies.postJson(path, options);
    }).pipe(
      tap({
        error: (error: ApiError) => {
          if (isRefusal(error)) marks$.next(actions.markUnanswered({ conversationPartner: partner }));
        },
      }),
    );
    return unansweredTo(partner)
      ? lookFor(partner, encryptedMessage).pipe(mergeMap((sent) => (sent ? of(sent) : post$)))
      : post$;
  };
  const sendMessage = createSendMessage(({ conversationPartner, messageBody }) =>
    lookFor(conversationPartner, messageBody),
  );

  /** One that was given up shows in the conversation later: then it needn't stand in the field any more. */
  const arrived$ = action$.pipe(
    filter(actions.getMessagesInConversationSuccess.match),
    filter(({ conversation: { id } }) => {
      const state = state$.value;
      return id === selectCurrentConversationId(state) && !selectIsWaitingForAny(state, ["SEND_MESSAGE"]);
    }),
    mergeMap(({ conversation: { id, messages } }) => {
      const unanswered = Object.values(state$.value.chat.unansweredMessages).find(
        ({ conversationId }) => conversationId === id,
      );
      const sent = unanswered && findOwn(messages, unanswered.text, unanswered.since);
      return sent ? [actions.sendMessageSuccess(sent)] : [];
    }),
  );
  return merge(sendMessage(action$, state$, { ...dependencies, postJson }), marks$, arrived$);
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

const FAILURE_TEXTS = [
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
      const text = FAILURE_TEXTS.find(([failure]) => failure.match(action))?.[1];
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
  chatMessagesPagingEpic,
  unreadMessageRefreshEpic,
  messagesRetryEpic,
  submittedMessageEpic,
  sendMessageOnceEpic,
  registerChatUserEpic,
  chatErrorToastEpic,
  addContactSuccessToastEpic,
];
