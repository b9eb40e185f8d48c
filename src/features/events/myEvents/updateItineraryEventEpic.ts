import type { StateObservable } from "redux-observable";
import {
  catchError,
  concat,
  concatMap,
  defer,
  exhaustMap,
  filter,
  finalize,
  from,
  groupBy,
  map,
  mergeMap,
  type Observable,
  takeUntil,
} from "rxjs";
import { intl } from "#brand/intl";
import { appMessages } from "#brand/messages/appMessages";
import type { AppEpic, EpicDependencies } from "#net/EpicDependencies";
import { shipJsonHeaders } from "#net/headers";
import type { RequestOptions } from "#net/RequestOptions";
import { recoverLostResponse } from "#net/recoverLostResponse";
import { isSignOutAction } from "#state/actions/account";
import { epicError } from "#state/actions/errors";
import { addEventFailure, forceScheduleRefresh, removeEventFailure, removeEventSuccess } from "#state/actions/events";
import { openErrorToastMessage, openSuccessToastMessage } from "#state/actions/toasts";
import { doneWaitingFor, startWaitingFor } from "#state/actions/waiting";
import type { RootState } from "#state/RootState";
import { selectPrincipal } from "#state/selectors/account";
import { updateUserEvent } from "../actions";
import {
  findSavedEvent,
  getEventAddedActions,
  getMyEventPath,
  getMyEventsPath,
  REMOVE_EVENT_FROM_ITINERARY,
  type SavedEventResponse,
} from "./api";
import { eventActivitiesStatusActions } from "./eventActivities";
import { getEventRemovalKey } from "./eventIds";

type UpdateAction = ReturnType<typeof updateUserEvent>;

/** Values in `app.waiting` during an update, and while it adds the event again. No screen waits for them. */
const UPDATE_ITINERARY_EVENT = "UPDATE_EVENT_FROM_ITINERARY";
const ADD_ITINERARY_EVENT = "ADD_EVENT_FROM_ITINERARY";

/**
 * After the ship has changed a saved event, removes the guest's entry and adds a new one with the current details. An
 * update takes two requests in a row, but `createApiEpic` makes only one per action.
 */
export const updateItineraryEventEpic: AppEpic = (action$, state$, dependencies) => {
  const signedOut$ = action$.pipe(filter(isSignOutAction));
  const updateEvent = (action: UpdateAction) => {
    // Disables the event's buttons during the whole update. Otherwise, the guest could add the event a second time while
    // it is missing from the schedule.
    const busyFlag = getEventRemovalKey(action.eventId ?? "");
    return concat(
      from([UPDATE_ITINERARY_EVENT, REMOVE_EVENT_FROM_ITINERARY, busyFlag].map(startWaitingFor)),
      removeAndAddEvent(action, state$, dependencies).pipe(takeUntil(signedOut$)),
      // Remove the waiting flags even after a failure or a sign-out.
      from([REMOVE_EVENT_FROM_ITINERARY, ADD_ITINERARY_EVENT, UPDATE_ITINERARY_EVENT, busyFlag].map(doneWaitingFor)),
    );
  };
  return action$.pipe(
    filter(updateUserEvent.match),
    filter(() => !!selectPrincipal(state$.value)),
    // Different events can be updated at the same time. Ignore an event that is already being updated.
    groupBy(({ eventId }) => eventId),
    mergeMap((eventUpdates$) => eventUpdates$.pipe(exhaustMap(updateEvent))),
  );
};

function removeAndAddEvent(action: UpdateAction, state$: StateObservable<RootState>, dependencies: EpicDependencies) {
  const { eventId: id = "", userEventId } = action;
  return createAbortableRequest((options) =>
    dependencies.deleteJson(getMyEventPath(state$.value, userEventId), options),
  ).pipe(
    recoverLostResponse<unknown>(() => findSavedEvent(id, state$.value, dependencies).pipe(map((entry) => !entry))),
    concatMap(() =>
      concat(
        from([
          removeEventSuccess(id),
          doneWaitingFor(REMOVE_EVENT_FROM_ITINERARY),
          startWaitingFor(ADD_ITINERARY_EVENT),
        ]),
        addEvent(action, state$, dependencies),
      ),
    ),
    catchError((error) =>
      // A 404 means that the guest has already updated or removed the event on another device.
      error.status === 404
        ? [forceScheduleRefresh()]
        : [
            removeEventFailure(error),
            ...getFailureActions(action, error, "Failed to remove existing event when updating itinerary event"),
          ],
    ),
  );
}

function addEvent(action: UpdateAction, state$: StateObservable<RootState>, dependencies: EpicDependencies) {
  const { eventId: id = "" } = action;
  return createAbortableRequest((options) =>
    dependencies.postJson(getMyEventsPath(state$.value), { ...options, body: { eventId: id } }),
  ).pipe(
    recoverLostResponse<unknown>(() => findSavedEvent(id, state$.value, dependencies)),
    mergeMap((reply) => {
      const toast = openSuccessToastMessage(intl.formatMessage(appMessages.updatedEventForYou));
      return getEventAddedActions(id, reply as SavedEventResponse, toast).filter((next) => !!next);
    }),
    catchError((error) => [
      addEventFailure(error),
      ...getFailureActions(action, error, "Failed to add new event when updating itinerary event"),
      eventActivitiesStatusActions.setEventActivityActionFailure({ id, error }),
    ]),
  );
}

/** Sends a request that is aborted when the guest signs out, even while it waits for a connection. */
const createAbortableRequest = (request: (options: RequestOptions) => Observable<unknown>) =>
  defer(() => {
    const controller = new AbortController();
    return request({ headers: shipJsonHeaders, controller }).pipe(finalize(() => controller.abort()));
  });

const getFailureActions = (action: UpdateAction, error: unknown, description: string) => [
  openErrorToastMessage(intl.formatMessage(appMessages.errorUpdatingToMyItinerary)),
  forceScheduleRefresh(),
  epicError("updateItineraryEventEpic", { action, error, description }),
];
