import { isAnyOf } from "@reduxjs/toolkit";
import {
  asyncScheduler,
  distinctUntilChanged,
  filter,
  map,
  merge,
  mergeMap,
  scheduled,
  switchMap,
  take,
  takeWhile,
  throttleTime,
  timer,
} from "rxjs";
import type { ApiError } from "#core/ApiError";
import { NETWORK_STATES } from "#core/states";
import { TIME_CONSTANTS } from "#core/timeConstants";
import type { AppEpic } from "#net/EpicDependencies";
import { resetStateOnVersionChange } from "#state/actions/app";
import { startGetAllConversations } from "#state/actions/chat";
import type { RootState } from "#state/RootState";
import { selectNetworkState } from "#state/selectors/app";
import { selectCurrentConversationId, selectCurrentConversationUnread, selectIsAtEndOfMessages } from "../selectors";
import * as actions from "./actions";
import { isOnConversationPage } from "./api";

/** A page with fewer messages is the last one. */
const CHAT_MESSAGES_PAGE_SIZE = 25;
const MAX_MESSAGES_RETRIEVED = 2000;

/**
 * Returns the time of the last message that was fetched from the server. Don't use the newest stored message instead:
 * the guest's own messages are stored right away, even if earlier ones from the partner haven't been fetched yet. Older
 * versions of the app stored `true`, which counts as never fetched.
 */
const getLastFetchedMessageTime = ({ chat }: RootState, id: string | null | undefined) => chat.opened[id ?? ""] ?? 0;

/**
 * Returns the id of the open conversation's newest message, or `undefined` if that message has already been fetched.
 */
function selectUnfetchedMessageId(state: RootState) {
  const id = selectCurrentConversationId(state);
  const newest = state.chat.conversations.convoList?.find((conversation) => conversation.id === id)?.lastMessage;
  const isNewestUnfetched = newest && newest.sentAt > getLastFetchedMessageTime(state, id);
  // The list may not contain the conversation yet. In that case, any string will do, because callers only check whether
  // there is a value, and whether it has changed.
  return isNewestUnfetched || selectCurrentConversationUnread(state) ? (newest?.id ?? "unread") : undefined;
}

/**
 * Loads the open conversation page by page, newest messages first, until it reaches messages that are already stored.
 */
const chatMessagesPagingEpic: AppEpic = (action$, state$) => {
  /**
   * Time of the newest message on the first page. It is only stored after the last page has arrived. Until then, there
   * is a gap between the loaded pages and the older messages in the state.
   */
  let newestSentAt = 0;

  const finishPaging = (id: string) => [
    actions.openConversation(id, Math.max(newestSentAt, getLastFetchedMessageTime(state$.value, id))),
    actions.atEndOfMessages(id, true),
    startGetAllConversations(),
  ];
  /** `getMessagesInConversation` sends one request per tick, so each page waits for the next tick. */
  const fetchMessagesPage = (conversationId: string, offset?: { offsetTime: number; direction: string }) =>
    scheduled(
      [
        actions.atEndOfMessages(conversationId, false),
        actions.startGetMessagesInConversation({ conversationId, ...offset, force: true }),
      ],
      asyncScheduler,
    );

  const startPaging = () => {
    newestSentAt = 0;
    const state = state$.value;
    const id = selectCurrentConversationId(state);
    if (!id) return [];
    return id in state.chat.opened && !selectUnfetchedMessageId(state) ? finishPaging(id) : fetchMessagesPage(id);
  };

  const continuePaging = ({ conversation }: ReturnType<typeof actions.getMessagesInConversationSuccess>) => {
    const { id, direction, messages } = conversation;
    const state = state$.value;
    if (id !== selectCurrentConversationId(state)) return [];
    // Pages that were requested with "before" contain older messages. All others start with the newest message: the
    // first page, and those that `unreadMessageRefreshEpic` has requested.
    if (direction !== "before") newestSentAt = messages[0]?.sentAt ?? 0;
    const oldestSentAt = messages.at(-1)?.sentAt ?? 0;
    const isLastPage =
      messages.length < CHAT_MESSAGES_PAGE_SIZE || oldestSentAt <= getLastFetchedMessageTime(state, id);
    return isLastPage || state.chat.messagesRetrieved >= MAX_MESSAGES_RETRIEVED
      ? finishPaging(id)
      : fetchMessagesPage(id, { offsetTime: oldestSentAt, direction: "before" });
  };

  return merge(
    action$.pipe(filter(actions.startGetAllMessagesInCurrentConversation.match), mergeMap(startPaging)),
    action$.pipe(filter(actions.getMessagesInConversationSuccess.match), mergeMap(continuePaging)),
  );
};

/**
 * If the app was closed while a conversation was open, that conversation is still active in the stored state.
 * Deactivate it when the app starts on another page. Otherwise its messages would be fetched, and the server would mark
 * them as read.
 */
const clearConversationAfterRestartEpic: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(resetStateOnVersionChange.match),
    filter(() => !isOnConversationPage(state$.value)),
    map(() => actions.setActiveConversation(null)),
  );

/**
 * Loads new messages in the open conversation when the chat socket announces them. Messages that arrived while the
 * socket was closed are found through the list of conversations.
 */
const unreadMessageRefreshEpic: AppEpic = (action$, state$) => {
  const announced$ = action$.pipe(
    filter(actions.isUnreadCountUpdate),
    filter(({ payload: { conversationId } }) => {
      return !!conversationId && conversationId === selectCurrentConversationId(state$.value);
    }),
  );
  const missed$ = action$.pipe(
    filter(isAnyOf(actions.getAllConversationsSuccess, actions.getMessagesInConversationFailure)),
    map((action) =>
      actions.getAllConversationsSuccess.match(action) ? selectUnfetchedMessageId(state$.value) : undefined,
    ),
    // Request each message only once. The next list may still count it as unread, which would start an endless loop. A
    // failed request emits `undefined` so that the same message can be requested again.
    distinctUntilChanged(),
    filter((newest) => !!newest),
  );
  return merge(announced$, missed$).pipe(
    throttleTime(TIME_CONSTANTS.ONE_SECOND_MS, undefined, { leading: true, trailing: true }),
    map(() => selectCurrentConversationId(state$.value) ?? ""),
    switchMap((conversationId) =>
      state$.pipe(
        takeWhile((state) => selectCurrentConversationId(state) === conversationId),
        // Wait until the history has been loaded, because this request would replace the one for older messages.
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

/** Reloads the open conversation after a network or server error, but not after a 4xx response. */
const refetchMessagesAfterErrorEpic: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(
      isAnyOf(
        actions.getMessagesInConversationFailure,
        actions.getAllConversationsFailure,
        // The message may have reached the server even if the response was lost.
        actions.sendMessageFailure,
      ),
    ),
    // While the history is loading, ignore failures of other requests. The list is reloaded after the history anyway.
    filter((action) => actions.getMessagesInConversationFailure.match(action) || selectIsAtEndOfMessages(state$.value)),
    filter(({ error }) => {
      const { status } = error as ApiError;
      return !status || status >= 500;
    }),
    switchMap(() => timer(TIME_CONSTANTS.FIVE_SECONDS_MS)),
    // Without a connection to the ship, don't retry. The page reloads the messages when the connection is back.
    filter(
      () => !!selectCurrentConversationId(state$.value) && selectNetworkState(state$.value) === NETWORK_STATES.SHIP,
    ),
    map(() =>
      selectIsAtEndOfMessages(state$.value)
        ? startGetAllConversations()
        : actions.startGetAllMessagesInCurrentConversation(),
    ),
  );

export const loadingEpics: readonly AppEpic[] = [
  clearConversationAfterRestartEpic,
  chatMessagesPagingEpic,
  unreadMessageRefreshEpic,
  refetchMessagesAfterErrorEpic,
];
