import type { Action } from "@reduxjs/toolkit";
import { map } from "rxjs";
import { intl } from "#brand/intl";
import { appMessages } from "#brand/messages/appMessages";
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
import { selectFeatureFlags } from "#state/selectors/app";
import type { ReservationTicket, ScheduleDay, ScheduleItem } from "#state/types/account";
import { EVENT_ACTIVITY_ACTIONS, eventActivitiesStatusActions } from "./eventActivities";
import { getEventRemovalKey, selectEventActivityStatusById } from "./eventIds";
import { normalizeUserSchedule } from "./normalizeUserSchedule";

/** Values in `app.waiting` while an event is being added or removed. */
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
 * Finds the guest's saved event on the server. If the response to a change was lost, this shows whether the change was
 * made. Ignores other guests in the suite, who may have saved the same event.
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

/**
 * Response to a request that adds an event. While the guest is ashore, it may be a reservation ticket instead of the
 * saved event.
 */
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
 * another action for this event has since started, e.g. an undo.
 */
const failIfNoResponse =
  (ended: keyof typeof EVENT_ACTIVITY_ACTIONS) =>
  ({ eventId: id = "" }: { eventId?: string }, state: RootState) =>
    isLoading(state, id) && selectEventActivityStatusById(state, id).eventAction === ended
      ? setEventActivityActionFailure({ id })
      : undefined;

/** Adds an event to the itinerary. All events share one path, so `runEpicPerKey` lets the guest add several at once. */
const addUserEventToItinerary = runEpicPerKey(
  createApiEpic({
    name: "addUserEventToItinerary",
    triggeringActions: [addUserEvent],
    type: "postJson",
    apiPath: (_action, state) => getMyEventsPath(state),
    apiOptions: ({ eventId }) => ({ headers: shipJsonHeaders, body: { eventId } }),
    options: { filter: isGuestKnownOnShip },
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
    onCompleteActionCreator: failIfNoResponse("ADD"),
  }),
  (action) => (addUserEvent.match(action) ? (action.eventId ?? "") : undefined),
);

const getEventRemovedActions = (id = "") => [removeEventSuccess(id), setEventActivityActionSuccess({ id })];

/** Removes an event from the itinerary. */
const removeUserEventFromItinerary = createApiEpic({
  name: "removeUserEventFromItinerary",
  triggeringActions: [removeUserEvent],
  type: "deleteJson",
  apiPath: ({ userEventId }, state) => getMyEventPath(state, userEventId),
  apiOptions: { headers: shipJsonHeaders },
  options: { filter: isGuestKnownOnShip },
  waitingIdentifier: REMOVE_EVENT_FROM_ITINERARY,
  lostReply: ({ eventId }, state, dependencies) =>
    findSavedEvent(eventId, state, dependencies).pipe(map((entry) => !entry)),
  onStartActionCreator: ({ eventId: id = "" }) =>
    startEventActivityAction({ id, eventAction: EVENT_ACTIVITY_ACTIONS.REMOVE }),
  successActionCreator: (_reply, _state, { eventId }) => getEventRemovedActions(eventId),
  failureActionCreator: (error, _state, { eventId: id = "" }) =>
    // A 404 means that the guest has already removed the event on another device. They may have added it again since,
    // so reload the schedule.
    error.status === 404
      ? [...getEventRemovedActions(id), forceScheduleRefresh()]
      : [
          dailyPlannerActions.setIdToRemove(null),
          removeEventFailure(error),
          // This toast replaces the earlier one, which says that the event was removed and has an undo button.
          openErrorToastMessage(intl.formatMessage(appMessages.errorRemovingToMyItinerary), {
            subject: getEventRemovalKey(id),
          }),
          setEventActivityActionFailure({ id, error }),
          forceScheduleRefresh(),
        ],
  onCompleteActionCreator: failIfNoResponse("REMOVE"),
});

export const calls = [addUserEventToItinerary, removeUserEventFromItinerary];
