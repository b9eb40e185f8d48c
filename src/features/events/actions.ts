import { createAction } from "@reduxjs/toolkit";
import { ACTION_TYPES } from "#core/actionTypes";
import { savedEventFields } from "#state/actions/events";
import { plainCreator, withError } from "#state/plainCreator";
import type { PartyMember } from "#state/shapes/account";
import type { CruiseEvent } from "#state/shapes/ship";

export const refreshAllEventsSuccess = plainCreator(
  ACTION_TYPES.REFRESH_ALL_EVENTS_SUCCESS,
  (events: CruiseEvent[]) => ({ events }),
);
export const refreshAllEventsFailure = plainCreator(ACTION_TYPES.REFRESH_ALL_EVENTS_FAILURE, withError);

export const scheduleRefreshFailure = plainCreator(ACTION_TYPES.SCHEDULE_REFRESH_FAILURE, withError);

export const reserveXDiningEvent = createAction<{
  eventId: string | number;
  partySize: number;
  /** How many accessible seats, or none. */
  wheelchairs: number | false;
  startTime?: string;
  endTime?: string;
  title?: string;
  location?: string;
  guestInfo: PartyMember[];
}>("events/reserveXDiningEvent");
export const cancelXDiningEvent = createAction<{ bookingId: string | number }>("events/cancelXDiningEvent");
export const tapEventMyItinerary = plainCreator(ACTION_TYPES.TAP_EVENT_MY_ITINERARY);
/** Saves the entry anew, with the event's changed details. */
export const updateUserEvent = plainCreator(ACTION_TYPES.UPDATE_USER_EVENT, savedEventFields);
