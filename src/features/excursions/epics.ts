import { isAnyOf } from "@reduxjs/toolkit";
import { concatMap, delay, distinctUntilChanged, filter, map, mergeMap, pairwise } from "rxjs";
import { NETWORK_STATES } from "#core/states";
import type { AppEpic } from "#net/EpicDependencies";
import { populateUserSchedule } from "#state/actions/events";
import { setSelectedShorexIndex, shorexReservationFailure } from "#state/actions/excursions";
import { openErrorToastMessage } from "#state/actions/toasts";
import { selectNetworkState, selectShorexErrors } from "#state/selectors/app";
import { selectItineraryFromToday } from "#state/selectors/itinerary";
import { selectScheduleByType } from "#state/selectors/schedule";
import { endShorexTransaction, fetchShorexByDateRange, populateShorexFromSchedule } from "./actions";
import { calls, isInSchedule } from "./api";
import { selectShorexSelectedIndex } from "./catalogue/selectors";
import { shorexImagesActions } from "./reducers";

/**
 * Loads the excursions for all days from the guest's first booked excursion to the last. The booking form needs their
 * durations to find overlaps, and the itinerary links to their pages.
 */
const shorexRangeFromScheduleEpic: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(isAnyOf(populateUserSchedule, populateShorexFromSchedule)),
    filter(
      (action) =>
        selectNetworkState(state$.value) === NETWORK_STATES.SHIP ||
        (populateShorexFromSchedule.match(action) && !!action.payload?.precruiseCheck),
    ),
    map(() => {
      const dates = selectScheduleByType(state$.value)
        .SHOREX.flatMap(({ dateDprt }) => dateDprt ?? [])
        .sort();
      return fetchShorexByDateRange({ fromDate: dates[0], toDate: dates.at(-1) });
    }),
  );

/**
 * Keeps the same day selected when past days are removed from the list. The store only contains the day's index, which
 * would otherwise point to a later day.
 */
const keepSelectedDayEpic: AppEpic = (_action$, state$) =>
  state$.pipe(
    map(selectItineraryFromToday),
    distinctUntilChanged(),
    pairwise(),
    concatMap(([previousDays, days]) => {
      const index = selectShorexSelectedIndex(state$.value);
      const selectedDay = previousDays[index];
      const newIndex = days.findIndex(
        ({ date, portCode }) => +date === +(selectedDay?.date ?? 0) && portCode === selectedDay?.portCode,
      );
      return newIndex < 0 || newIndex === index ? [] : [setSelectedShorexIndex(newIndex)];
    }),
  );

/**
 * Shows a toast when the ship rejects a pending booking. Otherwise, the confirmation page would close without an
 * explanation, because not every device shows a notification.
 */
const showExcursionReservationErrorEpic: AppEpic = (action$, state$, { getIntl }) =>
  action$.pipe(
    filter(shorexReservationFailure.match),
    mergeMap(() => selectShorexErrors(state$.value)),
    map((error) => openErrorToastMessage(getIntl(state$.value).formatMessage(error))),
  );

/**
 * Ends the transaction of a booking whose response was lost as soon as the booking is in the schedule. If the guest
 * cancels it at the desk and books the excursion again, the ship would otherwise treat the new request as a repeated
 * one, and confirm it without making a booking.
 */
const endFoundTransactionsEpic: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(populateUserSchedule.match),
    mergeMap(({ schedule = [] }) =>
      Object.values(state$.value.app.shorex.reservations.unanswered ?? {})
        .filter((request) => isInSchedule(request, schedule))
        .map(({ departureID }) => endShorexTransaction(departureID)),
    ),
  );

const { fetchShorexImageUrlsSuccess, fetchFallbackShorexImageUrlsSuccess } = shorexImagesActions;

/** When a page of picture URLs has loaded, requests the next page. The delay lets the current call finish first. */
const fetchNextImagesEpic: AppEpic = (action$) =>
  action$.pipe(
    filter(isAnyOf(fetchShorexImageUrlsSuccess, fetchFallbackShorexImageUrlsSuccess)),
    map(({ meta }) => meta.next),
    filter((next) => !!next),
    delay(0),
  );

export const epics: readonly AppEpic[] = [
  ...calls,
  shorexRangeFromScheduleEpic,
  keepSelectedDayEpic,
  showExcursionReservationErrorEpic,
  endFoundTransactionsEpic,
  fetchNextImagesEpic,
];
