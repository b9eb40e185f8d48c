import { createSlice, type PayloadAction } from "@reduxjs/toolkit";
import { ACTIVITY_CATEGORIES, type ActivityCategory } from "#core/kinds";
import { resetStateOnVersionChange } from "#state/actions/app";
import { initialState } from "#state/initialState";
import type { EventActivityStatus } from "#state/RootState";

const initial = initialState.app.eventActivities;

export const EVENT_ACTIVITY_ACTIONS = { ADD: "ADD", REMOVE: "REMOVE" } as const;
type EventActivityAction = keyof typeof EVENT_ACTIVITY_ACTIONS;

/**
 * Status after the guest's last action on an event. DEFAULT: the event was removed, or the action failed. OPTIONS: it
 * was added. PENDING: the server hasn't responded, or the ship still has to confirm the event. No screen reads this
 * status, because the schedule shows which events are in the itinerary.
 */
const EVENT_ACTIVITY_STATUSES = { DEFAULT: "DEFAULT", OPTIONS: "OPTIONS", PENDING: "PENDING" } as const;

const { ADD } = EVENT_ACTIVITY_ACTIONS;
const { DEFAULT, OPTIONS, PENDING } = EVENT_ACTIVITY_STATUSES;

type StatusesByEventId = Record<string, EventActivityStatus>;
type EventStatusAction<More = object> = PayloadAction<{ id: string } & More>;

/** Creates a reducer that changes an event's status. It ignores events that the guest has neither added nor removed. */
const createStatusReducer =
  (change: (status: EventActivityStatus, error?: unknown) => EventActivityStatus) =>
  (state: StatusesByEventId, { payload: { id, error } }: EventStatusAction<{ error?: unknown }>) => {
    if (state[id]) state[id] = change(state[id], error);
  };

const clearResult = ({ isSuccess, isError, error, ...status }: EventActivityStatus) => status;

const status = createSlice({
  name: "eventActivitiesStatus",
  initialState: initial.status,
  reducers: {
    startEventActivityAction: (state, { payload }: EventStatusAction<{ eventAction: EventActivityAction }>) => {
      const { id, eventAction } = payload;
      state[id] = { ...clearResult(state[id] ?? {}), isLoading: true, status: PENDING, eventAction };
    },
    /** Dispatched when the server has accepted a request, but the ship still has to confirm the event. */
    setEventActivityPending: createStatusReducer((entry) => ({ ...entry, isLoading: false })),
    setEventActivityActionSuccess: createStatusReducer((entry) => ({
      ...entry,
      isLoading: false,
      isSuccess: true,
      status: entry.eventAction === ADD ? OPTIONS : DEFAULT,
    })),
    setEventActivityActionFailure: createStatusReducer((entry, error) => ({
      ...entry,
      isLoading: false,
      status: DEFAULT,
      isError: true,
      error,
    })),
    /** Dispatched when the planner has handled the result of an action, so that the result isn't shown again. */
    completeEventActivityAction: createStatusReducer(clearResult),
    reset: () => ({}),
  },
  extraReducers: (builder) =>
    // If the OS killed the app during a request, the response never arrives. End the loading state on the next start,
    // when this action is dispatched.
    builder.addCase(resetStateOnVersionChange, (state) => {
      for (const entry of Object.values(state)) entry.isLoading = false;
    }),
});
export const eventActivitiesStatusActions = status.actions;

const { SHOW_ALL } = ACTIVITY_CATEGORIES;
const filterType = createSlice({
  name: "eventActivityFilter",
  initialState: initial.filterType,
  reducers: {
    setFilter: (_, { payload }: PayloadAction<string | undefined>): ActivityCategory =>
      ACTIVITY_CATEGORIES[payload as ActivityCategory] ?? SHOW_ALL,
    resetFilter: () => SHOW_ALL,
  },
});
export const eventActivityFilterActions = filterType.actions;

export const eventActivitiesReducer = { filterType: filterType.reducer, status: status.reducer };
