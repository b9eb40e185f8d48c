import { type Action, isAnyOf } from "@reduxjs/toolkit";
import { filter, map } from "rxjs";
import type { IntlShape } from "#brand/intl";
import { appMessages } from "#brand/messages/appMessages";
import { NETWORK_STATES } from "#core/states";
import type { AppEpic } from "#net/EpicDependencies";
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
import { selectNetworkState, selectShorexErrors } from "#state/selectors/app";
import { selectRestaurants } from "#state/selectors/cruise";
import { selectDiningErrors } from "../selectors";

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
    // The list may also contain errors of earlier reservations. The newest error is the last one.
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

export const epics = [
  diningConfirmationNotificationEpic,
  diningFailureNotificationEpic,
  shorexConfirmationNotificationEpic,
  shorexFailureNotificationEpic,
];
