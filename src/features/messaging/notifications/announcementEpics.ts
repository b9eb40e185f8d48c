import { type Action, isAnyOf } from "@reduxjs/toolkit";
import { distinctUntilChanged, filter, ignoreElements, map, mergeMap, tap } from "rxjs";
import type { IntlShape } from "#brand/intl";
import { appMessages } from "#brand/messages/appMessages";
import { LocalStore } from "#core/LocalStore";
import { logNotifications } from "#core/loggers";
import { NETWORK_STATES } from "#core/states";
import { bridgeCore } from "#native/bridge";
import type { AppEpic } from "#net/EpicDependencies";
import { logoutComplete } from "#state/actions/account";
import {
  diningReservationFailure,
  diningReservationSuccessOffship,
  diningReservationSuccessOnship,
} from "#state/actions/dining";
import {
  shorexReservationFailure,
  shorexReservationSuccessOffship,
  shorexReservationSuccessOnship,
} from "#state/actions/excursions";
import { addNotificationDestination } from "#state/actions/notifications";
import type { RootState } from "#state/RootState";
import { findRestaurantForScheduleItem } from "#state/rules/dining";
import { selectDiningErrors, selectFeatureFlags, selectNetworkState, selectShorexErrors } from "#state/selectors/app";
import { selectChatNotifiedCount, selectChatNotifiedId, selectTotalUnreadChatCount } from "#state/selectors/chat";
import { selectRestaurants } from "#state/selectors/cruise";
import { setChatNotified, startChatNotification } from "../chat/actions";

interface NotificationContent {
  title: string;
  text: string;
  /** Route that opens when the guest taps the notification. */
  destination: string;
}

/**
 * Creates an epic that shows a notification on the phone for each action that matches `isTrigger`. If `describe`
 * returns nothing, no notification is shown.
 */
function createNotificationEpic<Trigger extends Action>(
  name: string,
  isTrigger: (action: Action) => action is Trigger,
  describe: (
    action: Trigger,
    state: RootState,
    formatMessage: IntlShape["formatMessage"],
  ) => NotificationContent | undefined,
): AppEpic {
  const epic: AppEpic = (action$, state$, { generateNumericalId, getIntl, scheduleLocalNotification }) =>
    action$.pipe(
      filter(isTrigger),
      map((action) => describe(action, state$.value, getIntl(state$.value).formatMessage)),
      filter((content) => !!content),
      map(({ title, text, destination }) => {
        const id = generateNumericalId();
        scheduleLocalNotification({ id, title, text, data: { destination } });
        return addNotificationDestination(id, destination);
      }),
    );
  return Object.defineProperty(epic, "name", { value: name });
}

/**
 * Whether the app is connected to the cloud. On the ship's network, the booking page shows why a reservation was
 * rejected, so no notification is needed.
 */
const isConnectedToCloud = (state: RootState) => selectNetworkState(state) === NETWORK_STATES.CLOUD;

/**
 * Returns the restaurant's name and route. A delayed response contains the reservation system's code instead of the
 * key.
 */
function getRestaurantNameAndRoute(state: RootState, action: { restaurantCode?: string; restaurantKey?: string }) {
  const code = action.restaurantKey ?? action.restaurantCode ?? "";
  const { name = "", restaurantKey = code } = findRestaurantForScheduleItem(selectRestaurants(state), {
    restaurantKey: code,
  });
  return { restaurantName: name, destination: `/dining/${restaurantKey}` };
}
const getExcursionRoute = ({ departureID }: { departureID?: string | number }) =>
  departureID ? `/shorex/${departureID}` : "/shorex";

const diningConfirmationNotificationEpic = createNotificationEpic(
  "diningConfirmationNotificationEpic",
  isAnyOf(diningReservationSuccessOffship, diningReservationSuccessOnship),
  (action, state, formatMessage) => {
    const { restaurantName, destination } = getRestaurantNameAndRoute(state, action);
    return {
      title: formatMessage(appMessages.diningReservationConfirmationNotificationTitle),
      text: formatMessage(appMessages.diningReservationConfirmationNotificationMessage, { restaurantName }),
      destination,
    };
  },
);

const diningFailureNotificationEpic = createNotificationEpic(
  "diningFailureNotificationEpic",
  diningReservationFailure.match,
  (action, state, formatMessage) => {
    if (!isConnectedToCloud(state)) return undefined;
    const text = selectDiningErrors(state).at(-1)?.defaultMessage;
    return {
      title: formatMessage(appMessages.diningReservationFailureNotificationTitle),
      text: text ?? formatMessage(appMessages.diningBookingGenericError),
      destination: getRestaurantNameAndRoute(state, action).destination,
    };
  },
);

const shorexConfirmationNotificationEpic = createNotificationEpic(
  "shorexConfirmationNotificationEpic",
  isAnyOf(shorexReservationSuccessOffship, shorexReservationSuccessOnship),
  (action, _state, formatMessage) => ({
    title: formatMessage(appMessages.shorexBookingConfirmationNotificationTitle),
    text: formatMessage(appMessages.shorexBookingConfirmationNotificationMessage),
    destination: getExcursionRoute(action),
  }),
);

const shorexFailureNotificationEpic = createNotificationEpic(
  "shorexFailureNotificationEpic",
  shorexReservationFailure.match,
  (action, state, formatMessage) => {
    if (!isConnectedToCloud(state)) return undefined;
    const text = selectShorexErrors(state)[0]?.defaultMessage;
    return {
      title: formatMessage(appMessages.shorexBookingFailureNotificationTitle),
      text: text ?? formatMessage(appMessages.excursionBookingGenericError),
      destination: getExcursionRoute(action),
    };
  },
);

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
 * When the app moves to the background, the stored number must fall with the number of unread messages. Otherwise, the
 * guest wouldn't be notified of the next messages after reading the previous ones.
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

export const epics = [
  diningConfirmationNotificationEpic,
  diningFailureNotificationEpic,
  shorexConfirmationNotificationEpic,
  shorexFailureNotificationEpic,
  chatNotificationEpic,
  storeNotifiedChatCountEpic,
  unreadBadgeEpic,
  clearNotifiedChatCountEpic,
];
