import { createAction } from "@reduxjs/toolkit";
import { ACTION_TYPES } from "#core/actionTypes";
import { createFlatAction, toErrorPayload } from "../createFlatAction";
import type { EventItem, ScheduleDay } from "../types/account";
import type { ForceOption } from "./ForceOption";

/** Loads the ship's events, but not the guest's schedule. */
export const startRefreshAllEvents = createFlatAction(
  ACTION_TYPES.START_REFRESH_ALL_EVENTS,
  ({ force }: { force?: boolean } = {}) => ({ force }),
);

/** Reloads the schedule as soon as the device is on the ship's network. */
export const startScheduleRefresh = createFlatAction(ACTION_TYPES.START_SCHEDULE_REFRESH);
/** Loads the schedule, unless it was loaded a moment ago. `force` skips this check. */
export const throttledScheduleRefresh = createFlatAction(
  ACTION_TYPES.THROTTLED_SCHEDULE_REFRESH,
  ({ force, delay }: { force?: boolean; delay?: number } = {}) => ({ force, delay }),
);
/**
 * Fetches the schedule even if it was fetched a moment ago, e.g. after a change has failed. The server may have made
 * the change even though its response was lost.
 */
export const forceScheduleRefresh = () => throttledScheduleRefresh({ force: true });
export const populateUserSchedule = createFlatAction(
  ACTION_TYPES.POPULATE_USER_SCHEDULE,
  (schedule?: ScheduleDay[]) => ({
    schedule,
  }),
);
export const populatePreCruiseSchedule = createAction<{
  userSchedule?: ScheduleDay[];
  guests?: { id: string | number }[];
}>("events/populatePreCruiseSchedule");

export const addUserEvent = createFlatAction(ACTION_TYPES.ADD_USER_EVENT, (event?: { id: string }) => ({
  eventId: event?.id,
}));
export const addEventFailure = createFlatAction(ACTION_TYPES.ADD_EVENT_FAILURE, toErrorPayload);

/** Identifies an item in the guest's schedule by its own id and the id of its event. */
export interface SavedEvent {
  id?: string | number;
  event?: { id: string };
}
export const toSavedEventPayload = ({ id, event }: SavedEvent) => ({
  eventId: event?.id,
  userEventId: id,
});
export const removeUserEvent = createFlatAction(ACTION_TYPES.REMOVE_USER_EVENT, toSavedEventPayload);
/** Dispatched with the server's data about an event that was just saved. */
export const addEventSuccess = createFlatAction(ACTION_TYPES.UPDATE_USER_EVENT_ADD, (payload: EventItem) => ({
  payload,
}));
export const removeEventSuccess = createFlatAction(ACTION_TYPES.UPDATE_USER_EVENT_REMOVE, (eventId: string) => ({
  eventId,
}));
export const removeEventFailure = createFlatAction(ACTION_TYPES.REMOVE_EVENT_FAILURE, toErrorPayload);

export const eventReservationSuccess = createFlatAction(
  ACTION_TYPES.EVENT_RESERVATION_SUCCESS,
  ({ ticketId, userScheduleForDay }: { ticketId?: string; userScheduleForDay?: ScheduleDay }) => ({
    ticketId,
    userScheduleForDay,
  }),
);
export const eventReservationFailure = createFlatAction(
  ACTION_TYPES.EVENT_RESERVATION_FAILURE,
  ({ ticketId }: { ticketId?: string }) => ({ ticketId }),
);

export const dailyPlannerActions = {
  /**
   * Selects the item whose options the planner shows, so that the guest can remove it. Takes the id that
   * `getScheduleItemId` returns.
   */
  setIdToRemove: createAction<string | number | null>("dailyPlanner/setIdToRemove"),
};

export const getOpeningHours = createAction("getOpeningHours");

/** Loads the activity chips, which link to bookable activities on the home page and the itinerary page. */
export const activityChipsActions = {
  fetchActivityChips: createAction<ForceOption>("activityChips/fetchActivityChips"),
};
