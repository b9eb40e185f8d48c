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
import { appMessages } from "#brand/messages/appMessages";
import type { ApiError } from "#core/ApiError";
import { NETWORK_STATES } from "#core/states";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { WAITING_FOR } from "#core/waitingFor";
import { createApiEpic } from "#net/createApiEpic";
import type { AppEpic } from "#net/EpicDependencies";
import { mobileJsonHeaders } from "#net/headers";
import { resetStateOnVersionChange } from "#state/actions/app";
import { startGetAllConversations } from "#state/actions/chat";
import { openErrorToastMessage, openSuccessToastMessage } from "#state/actions/toasts";
import type { RootState } from "#state/RootState";
import { selectPrincipal } from "#state/selectors/account";
import { selectNetworkState } from "#state/selectors/app";
import {
  selectContactsWithInitials,
  selectCurrentConversationId,
  selectCurrentConversationUnread,
  selectIsAtEndOfMessages,
} from "#state/selectors/chat";
import { selectCrewHasStatus } from "#state/selectors/crew";
import * as actions from "./actions";
import { chatCalls, isOnConversationPage } from "./api";
import { sendingEpics } from "./sendingEpics";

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

/** Registers the guest for chat when the server responds that the guest is unknown. */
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
  { failure: actions.createConversationFailure, message: appMessages.createConversationError },
  { failure: actions.addContactFailure, message: appMessages.addContactError },
  { failure: actions.blockContactFailure, message: appMessages.blockContactError },
  { failure: actions.unblockContactFailure, message: appMessages.unblockContactError },
  { failure: actions.sendMessageFailure, message: appMessages.sendMessageError },
  { failure: actions.searchUsersFailure, message: appMessages.searchUsersError },
];

const chatErrorToastEpic: AppEpic = (action$, state$, { getIntl }) =>
  action$.pipe(
    // Don't show a toast if a search finds no one, because the page already says so.
    filter(
      (action) => !(actions.searchUsersFailure.match(action) && (action.error as ApiError | undefined)?.status === 404),
    ),
    mergeMap((action) => {
      const { message } = FAILURE_MESSAGES.find(({ failure }) => failure.match(action)) ?? {};
      return message ? [openErrorToastMessage(getIntl(state$.value).formatMessage(message))] : [];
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
  clearConversationAfterRestartEpic,
  chatMessagesPagingEpic,
  unreadMessageRefreshEpic,
  refetchMessagesAfterErrorEpic,
  ...sendingEpics,
  registerChatUserEpic,
  chatErrorToastEpic,
  addContactSuccessToastEpic,
];
