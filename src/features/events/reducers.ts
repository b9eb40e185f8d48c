import { createReducer } from "@reduxjs/toolkit";
import { SCHEDULE_ITEM_TYPES } from "#core/kinds";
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
import type { Slices } from "#state/Slices";
import type { ScheduleDay, ScheduleItem, UserSchedule } from "#state/shapes/account";
import { normalizeUserSchedule } from "./normalizeUserSchedule";

const { DINING, EVENT, SHOREX } = SCHEDULE_ITEM_TYPES;

const keyOf = ({ id, idTourDprt, idBlockMgmt }: ScheduleItem) => id ?? idTourDprt ?? idBlockMgmt;

/** A reservation is answered with the schedule of its day. What is there already stays as it is. */
function mergeDay(schedule: UserSchedule, { userScheduleForDay }: { userScheduleForDay?: ScheduleDay }) {
  if (!userScheduleForDay) return;
  const day = normalizeUserSchedule([userScheduleForDay]);
  for (const type of [DINING, EVENT, SHOREX]) {
    const keys = new Set(schedule[type].map(keyOf));
    schedule[type].push(...day[type].filter((item) => !keys.has(keyOf(item))));
  }
}

export const scheduleReducer = createReducer(initialState.account.schedule, (builder) =>
  builder
    .addCase(populateUserSchedule, (state, { schedule }) => (schedule ? normalizeUserSchedule(schedule) : state))
    .addCase(populatePreCruiseSchedule, (state, { payload: { userSchedule, guests } }) =>
      userSchedule ? normalizeUserSchedule(userSchedule, guests) : state,
    )
    .addCase(logoutSuccess, () => initialState.account.schedule)
    .addCase(updateUserEventAdd, (schedule, { payload }) => {
      schedule.EVENT.push({ ...payload, type: EVENT });
    })
    .addCase(updateUserEventRemove, (schedule, { eventId }) => {
      schedule.EVENT = schedule.EVENT.filter(({ event }) => event?.id !== eventId);
    })
    .addCase(diningReservationSuccessOffship, mergeDay)
    .addCase(shorexReservationSuccessOffship, mergeDay)
    .addCase(eventReservationSuccess, mergeDay),
);

export const reducers = { account: { schedule: scheduleReducer } } satisfies Slices;
