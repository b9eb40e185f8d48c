import { createAction } from "@reduxjs/toolkit";
import { ACTION_TYPES } from "#core/actionTypes";
import { plainCreator, withError } from "../plainCreator";
import type { ScheduleDay, ScheduleItem } from "../shapes/account";
import type { Force } from "./Force";

export const startRefreshAllEvents = plainCreator(
  ACTION_TYPES.START_REFRESH_ALL_EVENTS,
  ({ force }: { force?: boolean } = {}) => ({ force }),
);

export const startScheduleRefresh = plainCreator(ACTION_TYPES.START_SCHEDULE_REFRESH);
export const throttledScheduleRefresh = plainCreator(
  ACTION_TYPES.THROTTLED_SCHEDULE_REFRESH,
  ({ force, delay }: { force?: boolean; delay?: number } = {}) => ({ force, delay }),
);
export const populateUserSchedule = plainCreator(ACTION_TYPES.POPULATE_USER_SCHEDULE, (schedule?: ScheduleDay[]) => ({
  schedule,
}));
export const populatePreCruiseSchedule = createAction<{
  userSchedule?: ScheduleDay[];
  guests?: { id: string | number }[];
}>("events/populatePreCruiseSchedule");

export const addUserEvent = plainCreator(
  ACTION_TYPES.ADD_USER_EVENT,
  ({ event, force }: { event?: { id: string }; force?: boolean }) => ({ eventId: event?.id, force }),
);
export const addEventFailure = plainCreator(ACTION_TYPES.ADD_EVENT_FAILURE, withError);

/** An entry of the guest's schedule, by its own id and by that of its event. */
export interface SavedEvent {
  id?: string | number;
  event?: { id: string };
}
export const savedEventFields = ({ id, event }: SavedEvent) => ({
  eventId: event?.id,
  userEventId: id,
});
export const removeUserEvent = plainCreator(ACTION_TYPES.REMOVE_USER_EVENT, savedEventFields);
/** The server's record of an event that was just saved. */
export const updateUserEventAdd = plainCreator(ACTION_TYPES.UPDATE_USER_EVENT_ADD, (payload: ScheduleItem) => ({
  payload,
}));
export const updateUserEventRemove = plainCreator(ACTION_TYPES.UPDATE_USER_EVENT_REMOVE, (eventId: string) => ({
  eventId,
}));
export const removeEventFailure = plainCreator(ACTION_TYPES.REMOVE_EVENT_FAILURE, withError);

export const eventReservationSuccess = plainCreator(
  ACTION_TYPES.EVENT_RESERVATION_SUCCESS,
  ({ ticketId, userScheduleForDay }: { ticketId?: string; userScheduleForDay?: ScheduleDay }) => ({
    ticketId,
    userScheduleForDay,
  }),
);
export const eventReservationFailure = plainCreator(
  ACTION_TYPES.EVENT_RESERVATION_FAILURE,
  ({ ticketId }: { ticketId?: string }) => ({ ticketId }),
);

export const dailyPlannerActions = {
  /** The entry that the planner opens in its options: its `id`, `idTourDprt` or `requestId`. */
  setIdToRemove: createAction<string | number | null>("dailyPlanner/setIdToRemove"),
};

export const getOpeningHours = createAction("getOpeningHours");

/** Fetches the short links under a prompt of the home page or the itinerary. */
export const activityChipsActions = { fetchActivityChips: createAction<Force>("activityChips/fetchActivityChips") };
