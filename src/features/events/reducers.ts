import { createReducer, createSlice, type PayloadAction } from "@reduxjs/toolkit";
import type { ApiError } from "#core/ApiError";
import { SCHEDULE_ITEM_TYPES } from "#core/kinds";
import { logoutSuccess } from "#state/actions/account";
import { resetStateOnVersionChange } from "#state/actions/app";
import { diningReservationSuccessOffship } from "#state/actions/dining";
import {
  dailyPlannerActions,
  eventReservationSuccess,
  populatePreCruiseSchedule,
  populateUserSchedule,
  updateUserEventAdd,
  updateUserEventRemove,
} from "#state/actions/events";
import { shorexReservationSuccessOffship } from "#state/actions/excursions";
import { initialState } from "#state/initialState";
import { reduceOn } from "#state/reduceOn";
import type { Slices } from "#state/Slices";
import type { ScheduleDay, ScheduleItem, UserSchedule } from "#state/shapes/account";
import type { ContentRecord, OpeningHours } from "#state/shapes/content";
import type { CruiseEvent } from "#state/shapes/ship";
import { refreshAllEventsSuccess, scheduleRefreshFailure } from "./actions";
import { eventActivitiesReducer } from "./eventActivities";
import { toActivityChips } from "./model/activityChips";
import { compareOpeningHoursRecords } from "./model/openingHours";
import { normalizeUserSchedule } from "./normalizeUserSchedule";

const { DINING, EVENT, SHOREX } = SCHEDULE_ITEM_TYPES;

const keyOf = ({ id, idTourDprt, idBlockMgmt }: ScheduleItem) => id ?? idTourDprt ?? idBlockMgmt;

/** Others of the party may have booked the same excursion for themselves. */
const isAmong = (entries: readonly ScheduleItem[], { bookedUsers = [], ...item }: ScheduleItem) =>
  entries.some((entry) => keyOf(entry) === keyOf(item) && bookedUsers.every((id) => entry.bookedUsers?.includes(id)));

/** A reservation is answered with the schedule of its day. What is there already stays as it is. */
function mergeDay(schedule: UserSchedule, { userScheduleForDay }: { userScheduleForDay?: ScheduleDay }) {
  if (!userScheduleForDay) return;
  const day = normalizeUserSchedule([userScheduleForDay]);
  for (const type of [DINING, EVENT, SHOREX]) {
    schedule[type].push(...day[type].filter((item) => !isAmong(schedule[type], item)));
  }
}

const scheduleReducer = createReducer(initialState.account.schedule, (builder) =>
  builder
    .addCase(populateUserSchedule, (state, { schedule }) => (schedule ? normalizeUserSchedule(schedule) : state))
    .addCase(populatePreCruiseSchedule, (state, { payload: { userSchedule, guests } }) =>
      userSchedule ? normalizeUserSchedule(userSchedule, guests) : state,
    )
    .addCase(logoutSuccess, () => initialState.account.schedule)
    .addCase(updateUserEventAdd, (schedule, { payload }) => {
      // A schedule that was fetched meanwhile may have brought it.
      const others = schedule.EVENT.filter(({ id }) => id === undefined || id !== payload.id);
      schedule.EVENT = [...others, { ...payload, type: EVENT }];
    })
    .addCase(updateUserEventRemove, (schedule, { eventId }) => {
      schedule.EVENT = schedule.EVENT.filter(({ event }) => event?.id !== eventId);
    })
    .addCase(diningReservationSuccessOffship, mergeDay)
    .addCase(shorexReservationSuccessOffship, mergeDay)
    .addCase(eventReservationSuccess, mergeDay),
);

const allCruiseEvents = reduceOn(
  refreshAllEventsSuccess,
  initialState.cruise.allCruiseEvents,
  (_, { events }) => events,
);

const eventActivities = createSlice({
  name: "eventActivities",
  initialState: initialState.cruise.eventActivities,
  reducers: {
    // An empty list stays the same one: the planner fetches again when it changes.
    refreshEventsSuccess: (state, { payload }: PayloadAction<CruiseEvent[]>) =>
      payload.length || state.length ? payload : state,
    reset: () => [],
  },
});
export const eventActivitiesActions = eventActivities.actions;

const activityChips = createSlice({
  name: "activityChips",
  initialState: initialState.app.activityChipsConfig.activityChips,
  reducers: {
    fetchActivityChipsSuccess: (_, { payload }: PayloadAction<ContentRecord[] | undefined>) =>
      toActivityChips(Array.isArray(payload) ? payload : []),
  },
});
export const { fetchActivityChipsSuccess } = activityChips.actions;

const isScheduleKnown = createReducer(initialState.account.isScheduleKnown, (builder) =>
  builder
    .addCase(populateUserSchedule, () => true)
    // A refusal is an answer, too.
    .addCase(scheduleRefreshFailure, (isKnown, { error }) => isKnown || ((error as ApiError).status ?? 500) < 500),
);

const openingHours = createSlice({
  name: "openingHours",
  initialState: initialState.app.openingHours,
  reducers: {
    getOpeningHoursSuccess: (_, { payload }: PayloadAction<OpeningHours[]>) =>
      [...payload].sort(compareOpeningHoursRecords),
  },
});
export const { getOpeningHoursSuccess } = openingHours.actions;

const idToRemove = createReducer(initialState.app.dailyPlanner.idToRemove, (builder) =>
  builder
    .addCase(dailyPlannerActions.setIdToRemove, (_, { payload }) => payload)
    // With each start of the app: its sheet would open by itself.
    .addCase(resetStateOnVersionChange, () => null),
);

export const reducers = {
  account: { isScheduleKnown, schedule: scheduleReducer },
  app: {
    activityChipsConfig: { activityChips: activityChips.reducer },
    dailyPlanner: { idToRemove },
    eventActivities: eventActivitiesReducer,
    openingHours: openingHours.reducer,
  },
  cruise: { allCruiseEvents, eventActivities: eventActivities.reducer },
} satisfies Slices;
