import { createReducer, createSlice, type PayloadAction } from "@reduxjs/toolkit";
import type { ApiError } from "#core/ApiError";
import { SCHEDULE_ITEM_TYPES } from "#core/kinds";
import { logoutSuccess } from "#state/actions/account";
import { resetStateOnVersionChange } from "#state/actions/app";
import { diningReservationSuccessOffship } from "#state/actions/dining";
import {
  addEventSuccess,
  dailyPlannerActions,
  eventReservationSuccess,
  populatePreCruiseSchedule,
  populateUserSchedule,
  removeEventSuccess,
} from "#state/actions/events";
import { shorexReservationSuccessOffship } from "#state/actions/excursions";
import { createReducerForAction } from "#state/createReducerForAction";
import { initialState } from "#state/initialState";
import { getScheduleItemId } from "#state/rules/schedule";
import type { SliceReducers } from "#state/SliceReducers";
import type { ScheduleDay, ScheduleItem, UserSchedule } from "#state/types/account";
import type { ContentRecord, OpeningHours } from "#state/types/content";
import type { CruiseEvent } from "#state/types/ship";
import { refreshAllEventsSuccess, scheduleRefreshFailure } from "./actions";
import { toActivityChips } from "./activityChips";
import { eventActivitiesReducer } from "./myEvents/eventActivities";
import { normalizeUserSchedule } from "./myEvents/normalizeUserSchedule";
import { compareOpeningHoursRecords } from "./openingHours";

const { DINING, EVENT, SHOREX } = SCHEDULE_ITEM_TYPES;

/**
 * Whether the list contains the item for every guest who is booked on it. Other members of the party may have booked
 * the same excursion separately.
 */
const includesScheduleItem = (entries: readonly ScheduleItem[], { bookedUsers = [], ...item }: ScheduleItem) =>
  entries.some(
    (entry) =>
      getScheduleItemId(entry) === getScheduleItemId(item) &&
      bookedUsers.every((id) => entry.bookedUsers?.includes(id)),
  );

/**
 * Adds entries from the response to a reservation, which contains the whole schedule for that day. Entries that are
 * already in the schedule are skipped.
 */
function mergeScheduleDay(schedule: UserSchedule, { userScheduleForDay }: { userScheduleForDay?: ScheduleDay }) {
  if (!userScheduleForDay) return;
  const day = normalizeUserSchedule([userScheduleForDay]);
  for (const type of [DINING, EVENT, SHOREX]) {
    schedule[type].push(...day[type].filter((item) => !includesScheduleItem(schedule[type], item)));
  }
}

const scheduleReducer = createReducer(initialState.account.schedule, (builder) =>
  builder
    .addCase(populateUserSchedule, (state, { schedule }) => (schedule ? normalizeUserSchedule(schedule) : state))
    .addCase(populatePreCruiseSchedule, (state, { payload: { userSchedule, guests } }) =>
      userSchedule ? normalizeUserSchedule(userSchedule, guests) : state,
    )
    .addCase(logoutSuccess, () => initialState.account.schedule)
    .addCase(addEventSuccess, (schedule, { payload }) => {
      // The schedule may have been reloaded since, and may already contain the event.
      const others = schedule.EVENT.filter(({ id }) => id === undefined || id !== payload.id);
      schedule.EVENT = [...others, { ...payload, type: EVENT }];
    })
    .addCase(removeEventSuccess, (schedule, { eventId }) => {
      schedule.EVENT = schedule.EVENT.filter(({ event }) => event?.id !== eventId);
    })
    .addCase(diningReservationSuccessOffship, mergeScheduleDay)
    .addCase(shorexReservationSuccessOffship, mergeScheduleDay)
    .addCase(eventReservationSuccess, mergeScheduleDay),
);

const allCruiseEvents = createReducerForAction(
  refreshAllEventsSuccess,
  initialState.cruise.allCruiseEvents,
  (_, { events }) => events,
);

const eventActivities = createSlice({
  name: "eventActivities",
  initialState: initialState.cruise.eventActivities,
  reducers: {
    // Keep the same array if the list stays empty, because the planner loads the events again
    // whenever the array changes.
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

const scheduleKnownReducer = createReducer(initialState.account.isScheduleKnown, (builder) =>
  builder
    .addCase(populateUserSchedule, () => true)
    // After a client error (status below 500), treat the schedule as known, because a retry would only fail again.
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
    // Reset the id each time the app starts. Otherwise, the drawer with the item's options would open by itself.
    .addCase(resetStateOnVersionChange, () => null),
);

export const reducers = {
  account: { isScheduleKnown: scheduleKnownReducer, schedule: scheduleReducer },
  app: {
    activityChipsConfig: { activityChips: activityChips.reducer },
    dailyPlanner: { idToRemove },
    eventActivities: eventActivitiesReducer,
    openingHours: openingHours.reducer,
  },
  cruise: { allCruiseEvents, eventActivities: eventActivities.reducer },
} satisfies SliceReducers;
