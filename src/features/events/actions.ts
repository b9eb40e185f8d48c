import { createAction } from "@reduxjs/toolkit";
import { ACTION_TYPES } from "#core/actionTypes";
import { toSavedEventPayload } from "#state/actions/events";
import { createFlatAction, toErrorPayload } from "#state/createFlatAction";
import type { PartyMember } from "#state/types/account";
import type { CruiseEvent } from "#state/types/ship";

export const refreshAllEventsSuccess = createFlatAction(
  ACTION_TYPES.REFRESH_ALL_EVENTS_SUCCESS,
  (events: CruiseEvent[]) => ({ events }),
);
export const refreshAllEventsFailure = createFlatAction(ACTION_TYPES.REFRESH_ALL_EVENTS_FAILURE, toErrorPayload);

export const scheduleRefreshFailure = createFlatAction(ACTION_TYPES.SCHEDULE_REFRESH_FAILURE, toErrorPayload);

export const reserveXDiningEvent = createAction<{
  eventId: string | number;
  partySize: number;
  /** Number of accessible seats, or false if the guests need none. */
  wheelchairs: number | false;
  startTime?: string;
  endTime?: string;
  title?: string;
  location?: string;
  guestInfo: PartyMember[];
}>("events/reserveXDiningEvent");
export const cancelXDiningEvent = createAction<{ bookingId: string | number }>("events/cancelXDiningEvent");
/** Dispatched when the guest opens the itinerary or selects another day there, to keep the schedule up to date. */
export const tapEventMyItinerary = createFlatAction(ACTION_TYPES.TAP_EVENT_MY_ITINERARY);
/**
 * Dispatched with the event's id when the guest adds an event in the planner. If another event is still being added,
 * the guest sees an error instead.
 */
export const addEventToItinerary = createAction<string>("addEventToItinerary");
/** Dispatched to update an event in the guest's itinerary after the ship has changed its details. */
export const updateUserEvent = createFlatAction(ACTION_TYPES.UPDATE_USER_EVENT, toSavedEventPayload);
