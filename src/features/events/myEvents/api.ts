import type { Action } from "@reduxjs/toolkit";
import { map } from "rxjs";
import { intl } from "#brand/intl";
import { appMessages } from "#brand/messages/appMessages";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { createApiEpic } from "#net/createApiEpic";
import type { EpicDependencies } from "#net/EpicDependencies";
import { fillPath } from "#net/fillPath";
import { getSchedulePath } from "#net/getSchedulePath";
import { shipJsonHeaders } from "#net/headers";
import { runEpicPerKey } from "#net/runEpicPerKey";
import {
  addEventFailure,
  addEventSuccess,
  addUserEvent,
  dailyPlannerActions,
  forceScheduleRefresh,
  removeEventFailure,
  removeEventSuccess,
  removeUserEvent,
} from "#state/actions/events";
import { makeReservationPending } from "#state/actions/tickets";
import { openErrorToastMessage, openSuccessToastMessage } from "#state/actions/toasts";
import type { RootState } from "#state/RootState";
import { isOwnScheduleItem } from "#state/rules/schedule";
import { selectPrincipal } from "#state/selectors/account";
import { selectEventActivityStatusById, selectFeatureFlags } from "#state/selectors/app";
import type { ReservationTicket, ScheduleDay, ScheduleItem } from "#state/types/account";
import { EVENT_ACTIVITY_ACTIONS, eventActivitiesStatusActions } from "./eventActivities";
import { getEventRemovalKey } from "./eventIds";
import { normalizeUserSchedule } from "./normalizeUserSchedule";

/** Values in `app.waiting` while the two requests run. */
export const ADD_EVENT_TO_ITINERARY = "ADD_EVENT_TO_ITINERARY";
export const REMOVE_EVENT_FROM_ITINERARY = "REMOVE_EVENT_FROM_ITINERARY";

const {
  setEventActivityActionFailure,
  setEventActivityActionSuccess,
  setEventActivityPending,
  startEventActivityAction,
} = eventActivitiesStatusActions;

export const getMyEventsPath = (state: RootState) =>
  fillPath("/myEvents/v1.0.0/user/:principal/myEvent", { principal: selectPrincipal(state) });
export const getMyEventPath = (state: RootState, userEventId?: string | number) =>
  fillPath("/myEvents/v1.0.0/user/:principal/myEvent/:userEventId", {
    principal: selectPrincipal(state),
    userEventId,
  });
export const isGuestKnownOnShip = (_action: Action, state: RootState) => !!selectPrincipal(state);

/**
 * Finds the guest's saved event on the server, to check a change whose response was lost. Ignores entries of other
 * guests in the suite, who may have saved the same event.
 */
export const findSavedEvent = (
  id: string | undefined,
  state: RootState,
  { getJson }: Pick<EpicDependencies, "getJson">,
) => {
  const currentPrincipal = selectPrincipal(state);
  return getJson(getSchedulePath(state)).pipe(
    map((days) =>
      normalizeUserSchedule(days as ScheduleDay[]).EVENT.find(
        (item) => item.event?.id === id && isOwnScheduleItem(item, currentPrincipal),
      ),
    ),
  );
};

/** Response to an added event. Ashore, it may be a ticket instead of the saved event. */
export type SavedEventResponse = ScheduleItem | ReservationTicket;
const isReservationTicket = (reply: SavedEventResponse): reply is ReservationTicket => !!reply.status;

/**
 * Returns the actions to dispatch after an event was added. If the ship still has to confirm the event, `toast` isn't
 * shown.
 */
export const getEventAddedActions = (id: string, reply: SavedEventResponse, toast?: Action | false) =>
  isReservationTicket(reply)
    ? [
        // Set `request` last, because the ticket may have its own `request` without the event's id.
        makeReservationPending({ reservationTicket: { ...reply, request: { eventId: id } } }),
        setEventActivityPending({ id }),
      ]
    : [
        // A response without an event means that the event was saved, but its new id is unknown.
        // Reload the schedule to get it.
        reply.event ? addEventSuccess(reply) : forceScheduleRefresh(),
        toast,
        setEventActivityActionSuccess({ id }),
      ];

const isLoading = (state: RootState, id = "") => !!selectEventActivityStatusById(state, id).isLoading;

/**
 * Ends an event's loading state if a request has ended without a response, e.g. because of a sign-out. Does nothing if
 * another action for this event has started since, e.g. an undo.
 */
const failUnansweredAction =
  (ended: keyof typeof EVENT_ACTIVITY_ACTIONS) =>
  ({ eventId: id = "" }: { eventId?: string }, state: RootState) =>
    isLoading(state, id) && selectEventActivityStatusById(state, id).eventAction === ended
      ? setEventActivityActionFailure({ id })
      : undefined;

/**
 * Adds an event to the itinerary. Each event has its own request, so adding a second event doesn't cancel the first
 * request.
 */
const addUserEventToItinerary = runEpicPerKey(
  createApiEpic({
    name: "addUserEventToItinerary",
    triggeringActions: [addUserEvent],
    type: "postJson",
    apiPath: (_action, state) => getMyEventsPath(state),
    apiOptions: ({ eventId }) => ({ headers: shipJsonHeaders, body: { eventId } }),
    options: {
      // Ignore a repeated tap, because the server would save the event twice.
      filter: (action, state) => isGuestKnownOnShip(action, state) && !isLoading(state, action.eventId),
      throttle: { throttleUrlTime: true },
    },
    waitingIdentifier: ADD_EVENT_TO_ITINERARY,
    lostReply: ({ eventId }, state, dependencies) => findSavedEvent(eventId, state, dependencies),
    onStartActionCreator: ({ eventId: id = "" }) =>
      startEventActivityAction({ id, eventAction: EVENT_ACTIVITY_ACTIONS.ADD }),
    successActionCreator: (reply: SavedEventResponse, state, { eventId = "" }) => {
      // The planner shows the success on the event's card instead of in a toast.
      const toast =
        !selectFeatureFlags(state).DAILY_PLANNER &&
        openSuccessToastMessage(intl.formatMessage(appMessages.addedToMyItinerary));
      return getEventAddedActions(eventId, reply, toast);
    },
    failureActionCreator: (error, _state, { eventId: id = "" }) => [
      addEventFailure(error),
      openErrorToastMessage(intl.formatMessage(appMessages.errorAddingToMyItinerary)),
      setEventActivityActionFailure({ id, error }),
      forceScheduleRefresh(),
    ],
    onCompleteActionCreator: failUnansweredAction("ADD"),
  }),
  (action) => (addUserEvent.match(action) ? (action.eventId ?? "") : undefined),
);

const getEventRemovedActions = (id = "") => [removeEventSuccess(id), setEventActivityActionSuccess({ id })];

/**
 * Removes an event from the itinerary. Each event has its own request, so removing a second event doesn't cancel the
 * first request. The throttle is short, so that the guest can soon try again after a failure.
 */
const removeUserEventFromItinerary = runEpicPerKey(
  createApiEpic({
    name: "removeUserEventFromItinerary",
    triggeringActions: [removeUserEvent],
    type: "deleteJson",
    apiPath: ({ userEventId }, state) => getMyEventPath(state, userEventId),
    apiOptions: { headers: shipJsonHeaders },
    options: {
      // Ignore a repeated tap. It would cancel the first request, and the second one would find nothing to remove.
      filter: (action, state) => isGuestKnownOnShip(action, state) && !isLoading(state, action.eventId),
      throttle: { throttleUrlTime: TIME_CONSTANTS.FIVE_SECONDS_MS },
    },
    waitingIdentifier: REMOVE_EVENT_FROM_ITINERARY,
    lostReply: ({ eventId }, state, dependencies) =>
      findSavedEvent(eventId, state, dependencies).pipe(map((entry) => !entry)),
    onStartActionCreator: ({ eventId: id = "" }) =>
      startEventActivityAction({ id, eventAction: EVENT_ACTIVITY_ACTIONS.REMOVE }),
    successActionCreator: (_reply, _state, { eventId }) => getEventRemovedActions(eventId),
    failureActionCreator: (error, _state, { eventId: id = "" }) =>
      // Status 404 means that the guest has already removed the event on another device. It may have been added again
      // since, so reload the schedule.
      error.status === 404
        ? [...getEventRemovedActions(id), forceScheduleRefresh()]
        : [
            dailyPlannerActions.setIdToRemove(null),
            removeEventFailure(error),
            // This toast replaces the one that says that the event was removed, with its undo button.
            openErrorToastMessage(intl.formatMessage(appMessages.errorRemovingToMyItinerary), {
              subject: getEventRemovalKey(id),
            }),
            setEventActivityActionFailure({ id, error }),
            forceScheduleRefresh(),
          ],
    onCompleteActionCreator: failUnansweredAction("REMOVE"),
  }),
  (action) => (removeUserEvent.match(action) ? String(action.userEventId) : undefined),
);

export const calls = [addUserEventToItinerary, removeUserEventFromItinerary];
