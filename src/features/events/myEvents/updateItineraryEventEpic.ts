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
import type { AppEpic } from "#net/EpicDependencies";
import { shipJsonHeaders } from "#net/headers";
import type { RequestOptions } from "#net/RequestOptions";
import { recoverLostResponse } from "#net/recoverLostResponse";
import { isSignOutAction } from "#state/actions/account";
import { epicError } from "#state/actions/errors";
import { addEventFailure, forceScheduleRefresh, removeEventFailure, removeEventSuccess } from "#state/actions/events";
import { openErrorToastMessage, openSuccessToastMessage } from "#state/actions/toasts";
import { doneWaitingFor, startWaitingFor } from "#state/actions/waiting";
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

const UPDATE_ITINERARY_EVENT = "UPDATE_EVENT_FROM_ITINERARY";
const ADD_ITINERARY_EVENT = "ADD_EVENT_FROM_ITINERARY";

/** What still waits for a network mustn't go out once the guest has signed out. */
const createAbortableRequest = (request: (options: RequestOptions) => Observable<unknown>) =>
  defer(() => {
    const controller = new AbortController();
    return request({ headers: shipJsonHeaders, controller }).pipe(finalize(() => controller.abort()));
  });

/** Saves an event anew, with the details that the ship has changed: removes it and adds it again. */
export const updateItineraryEventEpic: AppEpic = (action$, state$, dependencies) => {
  const { deleteJson, postJson } = dependencies;
  const signedOut$ = action$.pipe(filter(isSignOutAction));

  const updateEvent = (action: ReturnType<typeof updateUserEvent>) => {
    const { eventId: id = "", userEventId } = action;
    const failed = (description: string, error: unknown) => [
      openErrorToastMessage(intl.formatMessage(appMessages.errorUpdatingToMyItinerary)),
      forceScheduleRefresh(),
      epicError("updateItineraryEventEpic", { action, error, description }),
    ];
    const add$ = createAbortableRequest((options) =>
      postJson(getMyEventsPath(state$.value), { ...options, body: { eventId: id } }),
    ).pipe(
      recoverLostResponse<unknown>(() => findSavedEvent(id, state$.value, dependencies)),
      mergeMap((reply) => {
        const toast = openSuccessToastMessage(intl.formatMessage(appMessages.updatedEventForYou));
        return getEventAddedActions(id, reply as SavedEventResponse, toast).filter((next) => !!next);
      }),
      catchError((error) => [
        addEventFailure(error),
        ...failed("Failed to add new event when updating itinerary event", error),
        eventActivitiesStatusActions.setEventActivityActionFailure({ id, error }),
      ]),
    );
    const remove$ = createAbortableRequest((options) =>
      deleteJson(getMyEventPath(state$.value, userEventId), options),
    ).pipe(
      recoverLostResponse<unknown>(() => findSavedEvent(id, state$.value, dependencies).pipe(map((entry) => !entry))),
      concatMap(() =>
        concat(
          from([
            removeEventSuccess(id),
            doneWaitingFor(REMOVE_EVENT_FROM_ITINERARY),
            startWaitingFor(ADD_ITINERARY_EVENT),
          ]),
          add$,
        ),
      ),
      catchError((error) => [
        removeEventFailure(error),
        ...failed("Failed to remove existing event when updating itinerary event", error),
      ]),
    );
    return concat(
      from([startWaitingFor(UPDATE_ITINERARY_EVENT), startWaitingFor(REMOVE_EVENT_FROM_ITINERARY)]),
      remove$.pipe(takeUntil(signedOut$)),
      // Also after a failure or a sign-out.
      from([REMOVE_EVENT_FROM_ITINERARY, ADD_ITINERARY_EVENT, UPDATE_ITINERARY_EVENT].map(doneWaitingFor)),
    );
  };
  return action$.pipe(
    filter(updateUserEvent.match),
    filter(() => !!selectPrincipal(state$.value)),
    // Each event by itself, and what is saved anew not once more before it is done.
    groupBy(({ eventId }) => eventId),
    mergeMap((own$) => own$.pipe(exhaustMap(updateEvent))),
  );
};
