import { createReducer } from "@reduxjs/toolkit";
import { logoutSuccess } from "#state/actions/account";
import { diningReservationSuccessOffship } from "#state/actions/dining";
import {
  eventReservationSuccess,
  populatePreCruiseSchedule,
  populateUserSchedule,
  updateUserEventAdd,
  updateUserEventRemove,
} from "#state/actions/events";
import { shorexReservationSuccessOffship } from "#state/actions/excursions";
import { initialState } from "#state/initialState";
import { appendScheduleEvent, mergeScheduleItems, removeScheduleEvent } from "#state/rules/scheduleLists";
import type { Slices } from "#state/Slices";
import type { ScheduleDay, UserSchedule } from "#state/shapes/account";
import { normalizeUserSchedule } from "./normalizeUserSchedule";

/** A reservation is answered with the schedule of its day. */
function mergeDay(schedule: UserSchedule, { userScheduleForDay }: { userScheduleForDay?: ScheduleDay }) {
  if (!userScheduleForDay) return schedule;
  const day = Object.entries(normalizeUserSchedule([userScheduleForDay]));
  return mergeScheduleItems(schedule, day.map(([type, data]) => ({ type, data })) as ScheduleDay["schedule"]);
}

export const scheduleReducer = createReducer(initialState.account.schedule, (builder) =>
  builder
    .addCase(populateUserSchedule, (state, { schedule }) => (schedule ? normalizeUserSchedule(schedule) : state))
    .addCase(populatePreCruiseSchedule, (state, { payload: { userSchedule, guests } }) =>
      userSchedule ? normalizeUserSchedule(userSchedule, guests) : state,
    )
    .addCase(logoutSuccess, () => initialState.account.schedule)
    .addCase(updateUserEventAdd, (state, action) => ({
      ...state,
      EVENT: appendScheduleEvent(state.EVENT ?? [], action),
    }))
    .addCase(updateUserEventRemove, (state, action) => ({
      ...state,
      EVENT: removeScheduleEvent(state.EVENT ?? [], action),
    }))
    .addCase(diningReservationSuccessOffship, mergeDay)
    .addCase(shorexReservationSuccessOffship, mergeDay)
    .addCase(eventReservationSuccess, mergeDay),
);

export const reducers = { account: { schedule: scheduleReducer } } satisfies Slices;
