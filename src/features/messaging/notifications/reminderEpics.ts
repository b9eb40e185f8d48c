import { isAnyOf } from "@reduxjs/toolkit";
import { catchError, concat, exhaustMap, filter, interval, map, mergeMap, of, takeUntil } from "rxjs";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { isNativePlatform } from "#native/bridge";
import type { AppEpic } from "#net/EpicDependencies";
import { clearToken, logoutComplete, logoutSuccess } from "#state/actions/account";
import { diningReservationSuccessOffship } from "#state/actions/dining";
import { epicError } from "#state/actions/errors";
import {
  addEventSuccess,
  eventReservationSuccess,
  populateUserSchedule,
  removeEventSuccess,
} from "#state/actions/events";
import { shorexReservationSuccessOffship } from "#state/actions/excursions";
import { refreshPrebookingNotificationsSuccess } from "#state/actions/notifications";
import { doneWaitingFor, startWaitingFor } from "#state/actions/waiting";
import { addNotificationsDestination, refreshPrebookingNotifications } from "../actions";

const UPDATE_SCHEDULE_NOTIFICATIONS = "UPDATE_SCHEDULE_NOTIFICATIONS";

/**
 * Whether the action changes the guest's schedule or the cruise line's notifications. A booking changes the schedule in
 * the state without reloading it, so `populateUserSchedule` isn't enough.
 */
const isScheduleChange = isAnyOf(
  populateUserSchedule,
  addEventSuccess,
  removeEventSuccess,
  diningReservationSuccessOffship,
  eventReservationSuccess,
  shorexReservationSuccessOffship,
  refreshPrebookingNotificationsSuccess,
);

/** Updates the phone's scheduled notifications when the guest's schedule changes. */
const scheduleNotificationsEpic: AppEpic = (action$, state$, { getIntl, updateScheduledNotifications }) =>
  action$.pipe(
    filter(isScheduleChange),
    filter(isNativePlatform),
    mergeMap(() =>
      concat(
        of(startWaitingFor(UPDATE_SCHEDULE_NOTIFICATIONS)),
        updateScheduledNotifications(state$.value, getIntl(state$.value)).pipe(
          map((notifications) => addNotificationsDestination(notifications)),
          catchError((error) => of(epicError("scheduleNotificationsEpic", error))),
          takeUntil(action$.pipe(filter(logoutComplete.match))),
        ),
        of(doneWaitingFor(UPDATE_SCHEDULE_NOTIFICATIONS)),
      ),
    ),
  );

const prebookingRefreshLoopEpic: AppEpic = (action$) =>
  action$.pipe(
    filter(refreshPrebookingNotificationsSuccess.match),
    exhaustMap(() =>
      interval(TIME_CONSTANTS.ONE_HOUR_MS).pipe(takeUntil(action$.pipe(filter(isAnyOf(logoutSuccess, clearToken))))),
    ),
    map(() => refreshPrebookingNotifications()),
  );

export const epics = [scheduleNotificationsEpic, prebookingRefreshLoopEpic];
