import { isAnyOf } from "@reduxjs/toolkit";
import { ofType } from "redux-observable";
import { distinctUntilChanged, filter, map, skip } from "rxjs";
import { ACTION_TYPES } from "#core/actionTypes";
import type { AppEpic } from "#net/EpicDependencies";
import { appResume, appStart } from "#state/actions/app";
import { setSelectedDate, updateActiveShip } from "#state/actions/ship";
import { selectEventDatePickerOptions } from "#state/selectors/itinerary";
import { selectShipCode } from "#state/selectors/ship";
import { fetchDresscodeByDateAction, fetchDresscodeByDaterange, updateCruiseItinerary } from "../actions";
import { clearDresscodes } from "../reducers";

/** Loads the dress code for the day that the guest has selected. */
const fetchSelectedDayDresscodeEpic: AppEpic = (action$) =>
  action$.pipe(
    ofType(setSelectedDate.type, ACTION_TYPES.UPDATE_DRESSCODE_BY_DATE),
    map((action) => fetchDresscodeByDateAction((action as ReturnType<typeof setSelectedDate>).date ?? "")),
  );

/**
 * Clears the dress codes when the ship changes. Don't use `updateActiveShip` as the trigger, because it is also
 * dispatched for the same ship, e.g. at each sign-in.
 */
const clearDresscodesOnShipChangeEpic: AppEpic = (_action$, state$) =>
  state$.pipe(
    map(selectShipCode),
    distinctUntilChanged(),
    skip(1),
    map(() => clearDresscodes()),
  );

/**
 * Fetches the dress codes for the whole voyage. A change of ship clears the list, so `force` the request in that case.
 * Otherwise, the two-minute throttle could leave the list empty.
 */
const fetchVoyageDresscodesEpic: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(isAnyOf(updateCruiseItinerary, updateActiveShip)),
    map((action) => ({ days: state$.value.cruise.itinerary, force: updateActiveShip.match(action) })),
    filter(({ days }) => days.length > 0),
    map(({ days, force }) => fetchDresscodeByDaterange(days[0]?.date ?? "", days.at(-1)?.date ?? "", force)),
  );

const fetchDatePickerDresscodesEpic: AppEpic = (action$, state$) =>
  action$.pipe(
    ofType(appStart.type, appResume.type, ACTION_TYPES.UPDATE_DRESSCODE_BY_DATERANGE),
    map(() => selectEventDatePickerOptions(state$.value)),
    filter((days) => days.length > 0),
    map((days) => fetchDresscodeByDaterange(days[0]?.date.toISODate() ?? "", days.at(-1)?.date.toISODate() ?? "")),
  );

export const dressCodeEpics = [
  fetchSelectedDayDresscodeEpic,
  clearDresscodesOnShipChangeEpic,
  fetchVoyageDresscodesEpic,
  fetchDatePickerDresscodesEpic,
];
