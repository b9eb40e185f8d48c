import { isAnyOf } from "@reduxjs/toolkit";
import { concatMap, distinctUntilChanged, filter, map, merge, pairwise, switchMap, take, takeUntil, timer } from "rxjs";
import { intl } from "#brand/intl";
import { appMessages } from "#brand/messages/appMessages";
import { NETWORK_STATES } from "#core/states";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { WAITING_FOR } from "#core/waitingFor";
import type { AppEpic } from "#net/EpicDependencies";
import { isSignOutAction, loginSuccess } from "#state/actions/account";
import { diningReservationSuccessOffship, diningReservationSuccessOnship } from "#state/actions/dining";
import {
  addEventSuccess,
  addUserEvent,
  eventReservationSuccess,
  forceScheduleRefresh,
  removeEventSuccess,
  startRefreshAllEvents,
  startScheduleRefresh,
  throttledScheduleRefresh,
} from "#state/actions/events";
import { shorexReservationSuccessOffship, shorexReservationSuccessOnship } from "#state/actions/excursions";
import { updateNetworkState } from "#state/actions/network";
import { setSelectedDate, updateActiveShip } from "#state/actions/ship";
import { openErrorToastMessage } from "#state/actions/toasts";
import { selectIsAuthenticated } from "#state/selectors/account";
import { selectIsWaitingForAny, selectNetworkState } from "#state/selectors/app";
import { selectIsScheduleKnown } from "#state/selectors/schedule";
import { selectShipDate } from "#state/selectors/ship";
import { addEventToItinerary, scheduleRefreshFailure, tapEventMyItinerary } from "./actions";
import { calls, canSeeEvents } from "./api";
import { ADD_EVENT_TO_ITINERARY } from "./myEvents/api";
import { removeEventSoonEpic, undoEventRemovalEpic } from "./myEvents/removeEventSoonEpic";
import { updateItineraryEventEpic } from "./myEvents/updateItineraryEventEpic";

const isScheduleChange = isAnyOf(
  loginSuccess,
  diningReservationSuccessOffship,
  diningReservationSuccessOnship,
  shorexReservationSuccessOnship,
  shorexReservationSuccessOffship,
  startScheduleRefresh,
);

/** Reloads the schedule on the ship's network: after a sign-in or a change, and when the guest opens the itinerary. */
const scheduleRefreshTriggerEpic: AppEpic = (action$, state$) => {
  const onShip$ = state$.pipe(filter((state) => selectNetworkState(state) === NETWORK_STATES.SHIP));
  const changed$ = action$.pipe(
    filter(isScheduleChange),
    // The response to a booking may arrive while the device is switching networks, so wait for the ship's network.
    switchMap(() => onShip$.pipe(take(1), takeUntil(action$.pipe(filter(isSignOutAction))))),
    map(() => forceScheduleRefresh()),
  );
  const opened$ = action$.pipe(
    filter(tapEventMyItinerary.match),
    filter(() => selectNetworkState(state$.value) === NETWORK_STATES.SHIP),
    map(() => throttledScheduleRefresh({ force: false })),
  );
  return merge(changed$, opened$);
};

/**
 * Repeats a schedule request if an entry was added or removed while the request was running, because the response may
 * not include that change.
 */
const repeatOutdatedScheduleRequestEpic: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(
      isAnyOf(
        addEventSuccess,
        removeEventSuccess,
        eventReservationSuccess,
        diningReservationSuccessOffship,
        shorexReservationSuccessOffship,
      ),
    ),
    filter(() => selectIsWaitingForAny(state$.value, [WAITING_FOR.GET_USER_SCHEDULE])),
    map(() => forceScheduleRefresh()),
  );

/**
 * After a failed request, reloads the schedule as soon as the connection is restored, to find bookings whose response
 * was lost. If the schedule has never loaded, also retries every 30 seconds, because the home page has nothing to show
 * without it.
 */
const retryScheduleRefreshEpic: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(scheduleRefreshFailure.match),
    switchMap(() =>
      merge(
        action$.pipe(
          filter(updateNetworkState.match),
          filter(({ payload }) => payload === NETWORK_STATES.SHIP || payload === NETWORK_STATES.CLOUD),
        ),
        timer(TIME_CONSTANTS.THIRTY_SECONDS_MS).pipe(
          map(() => state$.value),
          filter((state) => !selectIsScheduleKnown(state) && selectNetworkState(state) !== NETWORK_STATES.OFFLINE),
        ),
      ).pipe(take(1), takeUntil(action$.pipe(filter(isSignOutAction)))),
    ),
    map(() => forceScheduleRefresh()),
  );

const refreshEventsOnShipChangeEpic: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(updateActiveShip.match),
    filter(() => selectIsAuthenticated(state$.value) && canSeeEvents(state$.value)),
    map(() => startRefreshAllEvents({ force: false })),
  );

const addEventToItineraryEpic: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(addEventToItinerary.match),
    map(({ payload: id }) =>
      selectIsWaitingForAny(state$.value, [ADD_EVENT_TO_ITINERARY])
        ? openErrorToastMessage(intl.formatMessage(appMessages.errorAddingToMyItinerary))
        : addUserEvent({ id }),
    ),
  );

/**
 * Selects the new day when the ship's date changes, unless the guest has selected a later day. The date may also jump
 * several days ahead after the device has been asleep, or go back a day when the ship crosses the date line.
 */
const switchToNewDayEpic: AppEpic = (_action$, state$) =>
  state$.pipe(
    map(selectShipDate),
    distinctUntilChanged(),
    pairwise(),
    concatMap(([previousDay, today]) => {
      const { selectedDate = "" } = state$.value.app.itinerary;
      return previousDay && today && (selectedDate < today || selectedDate === previousDay)
        ? [setSelectedDate(today)]
        : [];
    }),
  );

export const epics: readonly AppEpic[] = [
  ...calls,
  scheduleRefreshTriggerEpic,
  repeatOutdatedScheduleRequestEpic,
  retryScheduleRefreshEpic,
  refreshEventsOnShipChangeEpic,
  addEventToItineraryEpic,
  updateItineraryEventEpic,
  undoEventRemovalEpic,
  removeEventSoonEpic,
  switchToNewDayEpic,
];
