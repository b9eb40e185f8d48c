import { distinctUntilChanged, filter, ignoreElements, map, mergeMap, tap } from "rxjs";
import { appMessages } from "#brand/messages/appMessages";
import { LocalStore } from "#core/LocalStore";
import { logNotifications } from "#core/loggers";
import { bridgeCore } from "#native/bridge";
import type { AppEpic } from "#net/EpicDependencies";
import { logoutComplete } from "#state/actions/account";
import type { RootState } from "#state/RootState";
import { selectFeatureFlags } from "#state/selectors/app";
import { selectTotalUnreadChatCount } from "#state/selectors/chat";
import { setChatNotified, startChatNotification } from "../chat/actions";
import { selectChatNotifiedCount, selectChatNotifiedId } from "../selectors";

/**
 * Returns the number of unread messages, or 0 if the chat is disabled, because the state may still contain old
 * messages.
 */
const getUnreadChatCount = (state: RootState) =>
  selectFeatureFlags(state).CHAT ? selectTotalUnreadChatCount(state) : 0;

const LAST_NOTIFIED_CHAT_COUNT_KEY = "chatLastNotifiedCount";

/** Notifies the guest of chat messages that arrived while the app was in the background. Not used on Android. */
const chatNotificationEpic: AppEpic = (action$, state$, dependencies) =>
  action$.pipe(
    filter(startChatNotification.match),
    filter(() => bridgeCore.getPlatform() !== "android"),
    mergeMap(() => {
      const count = getUnreadChatCount(state$.value);
      // The last count is also stored outside the state. If the state is reset, e.g. because the guest switches to
      // another voyage, the guest isn't notified of the same messages again.
      const lastCount = Math.max(
        selectChatNotifiedCount(state$.value),
        Number(LocalStore.read(LAST_NOTIFIED_CHAT_COUNT_KEY)) || 0,
      );
      logNotifications(`START_CHAT_NOTIFICATION with count: ${count} and lastNotifiedCount ${lastCount} `);
      if (count <= lastCount) return [];

      const { clearLocalNotification, generateNumericalId, getIntl, scheduleLocalNotification } = dependencies;
      clearLocalNotification(selectChatNotifiedId(state$.value) ?? undefined);
      const id = generateNumericalId();
      const { formatMessage } = getIntl(state$.value);
      scheduleLocalNotification({
        id,
        title: formatMessage(appMessages.newMessage),
        text: formatMessage(appMessages.newMessageNotification, { count }),
        data: { destination: "/chat" },
        badge: count,
      });
      return [setChatNotified(id, count)];
    }),
  );

/**
 * Stores the last count outside the state. When the app moves to the background, `setChatNotified` contains the current
 * number of unread messages. The stored count must fall to that number, or the guest wouldn't be notified of the next
 * messages after reading the previous ones.
 */
const storeNotifiedChatCountEpic: AppEpic = (action$) =>
  action$.pipe(
    filter(setChatNotified.match),
    tap(({ count }) => LocalStore.write(LAST_NOTIFIED_CHAT_COUNT_KEY, count)),
    ignoreElements(),
  );

/** Shows the number of unread chat messages on the app icon. */
const unreadBadgeEpic: AppEpic = (_action$, state$, { updateBadge }) =>
  state$.pipe(
    map(getUnreadChatCount),
    distinctUntilChanged(),
    tap((count) => updateBadge(count)),
    ignoreElements(),
  );

/**
 * On sign-out, deletes the number of messages that the guest was notified about. Otherwise, the next guest might not be
 * notified of their first message.
 */
const clearNotifiedChatCountEpic: AppEpic = (action$) =>
  action$.pipe(
    filter(logoutComplete.match),
    tap(() => LocalStore.delete(LAST_NOTIFIED_CHAT_COUNT_KEY)),
    ignoreElements(),
  );

export const epics = [chatNotificationEpic, storeNotifiedChatCountEpic, unreadBadgeEpic, clearNotifiedChatCountEpic];
