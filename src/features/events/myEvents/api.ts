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

/** Names of the two requests in `app.waiting`. */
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
 * For a change whose answer got lost: the saved event as the server has it now. Others of the suite may have saved the
 * same one.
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

/** Off the ship the answer may be a ticket in place of the saved event. */
export type SavedEventResponse = ScheduleItem | ReservationTicket;
const isReservationTicket = (reply: SavedEventResponse): reply is ReservationTicket => !!reply.status;

/** What an added event leads to; `toast` is for one that is in the itinerary now. */
export const getEventAddedActions = (id: string, reply: SavedEventResponse, toast?: Action | false) =>
  isReservationTicket(reply)
    ? [
        // Behind the ticket's own fields: what it calls the request needn't name the event.
        makeReservationPending({ reservationTicket: { ...reply, request: { eventId: id } } }),
        setEventActivityPending({ id }),
      ]
    : [
        // An answer without the entry says that it is saved, but not under which id.
        reply.event ? addEventSuccess(reply) : forceScheduleRefresh(),
        toast,
        setEventActivityActionSuccess({ id }),
      ];

const isLoading = (state: RootState, id = "") => !!selectEventActivityStatusById(state, id).isLoading;

/** A sign-out leaves the call without an answer. After one the event may already be on its way back, as by an Undo. */
const failUnansweredAction =
  (ended: keyof typeof EVENT_ACTIVITY_ACTIONS) =>
  ({ eventId: id = "" }: { eventId?: string }, state: RootState) =>
    isLoading(state, id) && selectEventActivityStatusById(state, id).eventAction === ended
      ? setEventActivityActionFailure({ id })
      : undefined;

/** Each event by itself: a second one mustn't take the answer from the first. */
const addUserEventToItinerary = runEpicPerKey(
  createApiEpic({
    name: "addUserEventToItinerary",
    triggeringActions: [addUserEvent],
    type: "postJson",
    apiPath: (_action, state) => getMyEventsPath(state),
    apiOptions: ({ eventId }) => ({ headers: shipJsonHeaders, body: { eventId } }),
    options: {
      // The server would save it twice.
      filter: (action, state) => isGuestKnownOnShip(action, state) && !isLoading(state, action.eventId),
      throttle: { throttleUrlTime: true },
    },
    waitingIdentifier: ADD_EVENT_TO_ITINERARY,
    lostReply: ({ eventId }, state, dependencies) => findSavedEvent(eventId, state, dependencies),
    onStartActionCreator: ({ eventId: id = "" }) =>
      startEventActivityAction({ id, eventAction: EVENT_ACTIVITY_ACTIONS.ADD }),
    successActionCreator: (reply: SavedEventResponse, state, { eventId = "" }) => {
      // The planner says it on the event's card.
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

/** Each entry by itself, and one that couldn't be removed can be tried again at once. */
const removeUserEventFromItinerary = runEpicPerKey(
  createApiEpic({
    name: "removeUserEventFromItinerary",
    triggeringActions: [removeUserEvent],
    type: "deleteJson",
    apiPath: ({ userEventId }, state) => getMyEventPath(state, userEventId),
    apiOptions: { headers: shipJsonHeaders },
    options: {
      // A second removal would take the place of the first, and find nothing to remove.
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
      // Another of the guest's devices has removed it, and may have added it again since.
      error.status === 404
        ? [...getEventRemovedActions(id), forceScheduleRefresh()]
        : [
            dailyPlannerActions.setIdToRemove(null),
            removeEventFailure(error),
            // In place of the one that says it is done, Undo included.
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
